using static Quarnel.Kit;

namespace View;

/// <summary>What the screens of a lost and of a won battle share.</summary>
internal static class BattleEnd
{
    private const float SoundFadeSeconds = 0.5f;
    private const float DarkenSeconds = 0.25f;

    /// <summary>The battle falls silent for a jingle.</summary>
    public static void Announce(string sound)
    {
        SoundPlayerManger.Instance.FadeOutLoopSound(SoundFadeSeconds, 0f);
        SoundPlayerManger.Instance.PlayOneShotSFX(sound);
        GameSystem.Instance.GetCurrentScene()?.StopBGM();
    }

    /// <summary>Under the rewards: when they go, the field must not come back for a moment.</summary>
    public static async Task Darken(GameObject backdrop)
    {
        GameSystem.Instance.InGameScene?.OnFade(0f, 1f, DarkenSeconds);
        if (!await Wait.RealSeconds(DarkenSeconds, backdrop.DestroyToken).Quietly())
            backdrop.SetActive(false);
    }

    /// <summary>A figure of the battle under its name. Its label is named "TextCount".</summary>
    public static Piece Figure(string icon, string nameKey, out Label value)
    {
        var figure = Well(Icon(icon, 40f).Color(Ink.Second), Column(Small(nameKey), Number(34f).As(out value).Named("TextCount")).Gap(-6f))
            .Gap(16f).Padding(20f, 0f, 28f, 0f).AtLeast(240f).Height(84f);
        return figure.Named(nameKey);
    }
}
