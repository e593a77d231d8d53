/*
 * Gives each tutorial a bit of its own, so that one int can hold the set of those cleared, and
 * names some common sets. TutorialInGameAll leaves out InGameFastForward and InGameStartBattle2,
 * so a player can reach the lobby without them.
 */
namespace Quarnel;

/// <summary>The tutorials, as a set of those that are cleared. A step belongs to one.</summary>
[Flags]
public enum TutorialType
{
    InGameStartBattle = 1 << 0,
    InGameSquadModule = 1 << 1,
    InGameClearStage = 1 << 2,
    InGameMartyr = 1 << 3,
    InGameHeavyShielder = 1 << 4,
    InGameClearHotSpot = 1 << 5,
    LobbyWorkshop = 1 << 6,
    LobbyMission = 1 << 7,
    LobbyExpedition = 1 << 8,
    LobbyStrategicTarget = 1 << 9,
    LobbyStrategicTarget2 = 1 << 10,
    LobbyStrategicTarget3 = 1 << 11,
    LobbyStrategicTarget4 = 1 << 12,
    LobbyExpedition2 = 1 << 13,
    InGameFastForward = 1 << 14,
    LobbySupplyRequest_Success = 1 << 15,
    LobbySupplyRequest_Fail = 1 << 16,
    LobbySupplyRequest = 1 << 17,
    LobbySupplyRequest2 = 1 << 18,
    LobbySupplyRequest3 = 1 << 19,
    InGameSquadModule2 = 1 << 20,
    InGameSquadModule3 = 1 << 21,
    InGameSquadModule4 = 1 << 22,
    InGameSquadModule5 = 1 << 23,
    InGameActionSkill = 1 << 24,
    InGameAssaultWeapon = 1 << 25,
    InGameCover = 1 << 26,
    InGameStartBattle2 = 1 << 27,
    InGameStartBattle3 = 1 << 28,
    HighDangerSpawned = 1 << 29,
    /// <summary>
    /// Bits 0 to 30 are all taken; only the sign bit of the int is left for another tutorial.
    /// </summary>
    InGameSquadModule6 = 1 << 30,

    /// <summary>
    /// The parts aren't adjacent: bits 1, 20 to 23 and 30.
    /// </summary>
    InGameSquadModuleAll = InGameSquadModule | InGameSquadModule2 | InGameSquadModule3 | InGameSquadModule4
        | InGameSquadModule5 | InGameSquadModule6,

    TutorialSupplyRequestAll = LobbySupplyRequest_Success | LobbySupplyRequest_Fail | LobbySupplyRequest
        | LobbySupplyRequest2 | LobbySupplyRequest3,

    /// <summary>What must be behind a player before the lobby opens.</summary>
    TutorialInGameAll = InGameStartBattle | InGameClearStage | InGameMartyr | InGameHeavyShielder | InGameClearHotSpot
        | InGameSquadModuleAll | InGameActionSkill | InGameAssaultWeapon | InGameCover | InGameStartBattle3 | HighDangerSpawned,

    /// <summary>
    /// Sets all 32 bits, the sign bit too. The single tutorials together make only 2147483647, so a
    /// set with each of them cleared doesn't equal All.
    /// </summary>
    All = -1,
}
