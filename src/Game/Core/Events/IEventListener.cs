namespace Quarnel;

/// <summary>An object that can be added to a bus as it is.</summary>
public interface IEventListener<in TEventParam>
{
    void OnEvent(TEventParam param, object[] args);
}
