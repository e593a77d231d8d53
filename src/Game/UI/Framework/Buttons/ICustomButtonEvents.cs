namespace View;

/// <summary>What goes along with a button: it learns of presses and of whether the button reacts.</summary>
public interface ICustomButtonEvents : IPointerDown, IPointerUp, IPointerClick
{
    void OnInitialize(CustomButton button);

    void OnChangeInteractable(bool isInteractable);
}
