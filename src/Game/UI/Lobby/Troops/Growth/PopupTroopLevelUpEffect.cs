/*
 * Shows the old and new level, two stat changes and the animated unit after a level-up. Data
 * carries either a troop or a rover in its state before the purchase, with the number of levels
 * gained. OnBeforeShow computes both sides of the comparison from it, and OnAfterShow plays the
 * sound and brings on the unit. A subclass can change SoundName and call the longer Build with its
 * own title, colour and further rows.
 */
using Quarnel.Engine.Animation;
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Celebrates new levels of a troop or the rover. For its first second nothing closes it.</summary>
[Template]
public class PopupTroopLevelUpEffect : CommonPopupView<PopupTroopLevelUpEffect.Data>
{
    /// <summary>
    /// Both views are filled by index from StatTypes, so that array needs at least two entries.
    /// </summary>
    private readonly StatChangeView[] _statViews = new StatChangeView[2];
    private Label _oldLevelText = null!;
    private Label _newLevelText = null!;
    private UnitRenderTextureView _unitView = null!;
    private Animator _animator = null!;

    public enum DataType { Rcr, Troop }

    /// <summary>Troop or rover as they were before.</summary>
    public sealed record Data(TroopData? TroopData, UserData.Rcr? RcrData, DataType DataType, int LevelUpCnt, ActorStatType[] StatTypes)
    {
        public Data(TroopData troop, ActorStatType[] statTypes, int levelUpCnt)
            : this(troop, null, DataType.Troop, levelUpCnt, statTypes)
        {
        }

        public Data(UserData.Rcr rover, ActorStatType[] statTypes)
            : this(null, rover, DataType.Rcr, 1, statTypes)
        {
        }
    }

    protected virtual string SoundName => "level_up";

    protected override void Build() => Build("result_levelup", Ink.Gain);

    protected void Build(string titleKey, Color color, params ReadOnlySpan<Piece> below)
    {
        _blockOnCloseDuration = 1f;
        TroopKit.BuildResult(Object, titleKey, color, out _unitView, out _animator,
        [
            Row(Number(44f).Color(Ink.Second).As(out _oldLevelText), Arrows().Width(60f), Number(72f).Color(Ink.Gain).As(out _newLevelText))
                .Gap(24f).Gather(LayoutAlign.Middle),
            StatChangeView.Make(out _statViews[0]),
            StatChangeView.Make(out _statViews[1]),
            .. below,
        ]);
    }

    protected override async Task OnBeforeShow(Data arg)
    {
        await base.OnBeforeShow(arg);
        // The record holds the old state, so the new stats come from passing LevelUpCnt along with
        // it. A stored level of 4 with a gain of 2 prints the texts for 4 and 6.
        var (level, before, after) = arg.DataType == DataType.Troop
            ? (arg.TroopData!.Level, StatTexts.StatsOf(arg.TroopData), StatTexts.StatsOf(WithNewParts(arg.TroopData), arg.LevelUpCnt))
            : (arg.RcrData!.Level, StatTexts.StatsOf(arg.RcrData), StatTexts.StatsOf(arg.RcrData, arg.LevelUpCnt));
        (_oldLevelText.Text, _newLevelText.Text) = (StatTexts.LevelText(level), StatTexts.LevelText(level + arg.LevelUpCnt));
        for (var i = 0; i < _statViews.Length; i++)
            _statViews[i].Show(StatTexts.Compare(arg.StatTypes[i], before, after));
    }

    protected override async Task OnAfterShow(Data arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX(SoundName);
        _animator.Play("Open");
        // The unit has to be loaded first, since LobbyActor is read right after. For an actor that
        // is no LobbyRcr the cast gives null and Mount is skipped, so a troop needs no RcrData.
        await _unitView.Show(new UnitRenderTextureView.Data(arg.TroopData?.TroopId ?? arg.RcrData!.DataId));
        (_unitView.LobbyActor as LobbyRcr)?.Mount(arg.RcrData!);
        _unitView.LobbyActor?.Perform("idle_2");
    }

    /// <summary>
    /// Levels can bring new parts, which the old record lacks. The current ones are read from the
    /// user data, so this must run after the purchase; the level still comes from the old record.
    /// </summary>
    private TroopData WithNewParts(TroopData before) =>
        before with { CyberWareDataList = GameSystem.UserData.Troops.GetEquipCyberWaveList(before.TroopId)! };
}
