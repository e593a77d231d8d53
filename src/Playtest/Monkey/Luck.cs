namespace Quarnel.Playtest;

/// <summary>By himself the monkey seldom wins, and so would miss all that follows a victory: rewards, lessons, rooms, worlds.</summary>
public static class Luck
{
    private const int InputsPerMission = 40;

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>Between two inputs.</summary>
    public static void Help(Chance chance)
    {
        if (Whereabouts.Battle is { } battle)
        {
            // Not in the first battle, whose lessons need their enemies.
            if (Game.UserData.Tutorial.IsClearedTutorial(TutorialType.TutorialInGameAll))
            {
                foreach (var enemy in Game.ActionActorContainer.GetAll().Where(battle.IsEnemyUnit).ToList())
                    enemy.Info.Hp = Math.Min(enemy.Info.Hp, 1f);
            }
        }
        else if (Game.UserData.Tutorial.IsClearedTutorial(TutorialType.LobbyExpedition2) && chance.OneIn(InputsPerMission))
        {
            Game.UserData.StrategicTarget.ClearMission(chance.Between(0, 2));
        }
    }
}
