namespace InGame;

/// <summary>A squad module that the squad has.</summary>
public partial class SquadModuleInfo
{
    public virtual bool IsMaxLevel => throw new NotImplementedException();
}
