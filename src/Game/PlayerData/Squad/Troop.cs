namespace UserData;

/// <summary>A troop as it was chosen for a battle, with the abilities and the name that it drew.</summary>
public sealed class Troop
{
    public int DataId { get; set; }

    public int Level { get; set; }

    public GradeType Grade { get; set; } = GradeType.Common;

    public string? AbilityId { get; set; }

    public string? AbilityId2 { get; set; }

    public string? PrefixNameId { get; set; }

    public string? SuffixNameId { get; set; }

    public List<CyberWareInfo> CyberWares { get; set; } = [];

    /// <summary>Takes over how far the player has brought it. What it drew stays.</summary>
    public void GrowTo(TroopData owned) => (Level, Grade, CyberWares) =
        (owned.Level, owned.Grade, owned.CyberWareDataList.ConvertAll(part => new CyberWareInfo(part)));

    public Troop Copy()
    {
        var copy = (Troop)MemberwiseClone();
        copy.CyberWares = [.. CyberWares.Select(part => part.Copy())];
        return copy;
    }
}
