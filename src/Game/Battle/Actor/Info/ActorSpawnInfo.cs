using UserData;

namespace Quarnel;

/// <summary>What a life of an actor begins with.</summary>
/// <param name="Id">only for those whose id is known before; the others get a new one</param>
public record ActorSpawnInfo(int OwnerPlayerId, int DataId, int Level, GradeType GradeType, int TeamNum, int? Id)
{
    public ActorSpawnInfo(int ownerPlayerId, int dataId, int level, int teamNum, int? id)
        : this(ownerPlayerId, dataId, level, GradeType.Common, teamNum, id)
    {
    }

    public ActorSpawnInfo(int ownerPlayerId, TroopSettings troopSettings, int teamNum)
        : this(ownerPlayerId, troopSettings.DataId, troopSettings.Level, troopSettings.Grade, teamNum, troopSettings.ActorId) =>
        Weapons = troopSettings.Weapons;

    public ActorSpawnInfo(int ownerPlayerId, RcrSettings rcrSettings, int teamNum)
        : this(ownerPlayerId, rcrSettings.DataId, rcrSettings.Level, rcrSettings.Grade, teamNum, null)
    {
        RcrWeapons = rcrSettings.BaseWeapons;
        TacticalWeapon = rcrSettings.TwSettings;
    }

    /// <summary>Looked up anew each time: there must be such a row.</summary>
    public Table.Actors TableData => Table.Actors.ItemMap[DataId];

    public List<WeaponInfo>? Weapons { get; set; }

    public List<RcrBaseWeaponInfo>? RcrWeapons { get; set; }

    public TacticalWeaponSettings? TacticalWeapon { get; set; }

    /// <summary>The battle goes on from where it was interrupted.</summary>
    public bool IsReconnect { get; set; }
}
