/*
 * Shows the rewards of one supply request and then the verdict on a further one. OnBeforeShow
 * hides both titles, both buttons and the dialogue. Once the rewards have all been presented,
 * OnEvent starts CoDialogue, which shows the fitting title, types the quartermaster's line and
 * only then offers a button. Skipping acts on the typing alone, and closing stops the routine.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>What one plane brought, and the quartermaster's word on whether another comes.</summary>
[Template]
public sealed class PopupRewardSupplyRequest : PopupReward
{
    /// <summary>Its buttons lie above the one that calls the next plane, or a double click would pay for that.</summary>
    private const float DialogueHeight = 180f;

    private GameObject _oneMoreTitleGo = null!;
    private GameObject _finishTitleGo = null!;
    private GameObject _oneMoreButtonButton = null!;
    private GameObject _finishButtonButton = null!;
    private Label _supplyRequestCountText = null!;
    private GameObject _dialogue = null!;
    private CommonDialogView _commonDialogView = null!;
    /// <summary>
    /// Null until the dialogue first starts, so closing before that has nothing to stop.
    /// </summary>
    private Routine? _coDialogue;
    /// <summary>
    /// Keeps a skip made while the rewards are still being presented from reaching the dialogue.
    /// </summary>
    private bool _onEvent;

    public int SupplyRequestCount => CachedData.InventoryItems.Count;

    public void OnEvent()
    {
        _onEvent = true;
        _coDialogue = StartRoutine(CoDialogue());
    }

    public void OnSkip()
    {
        if (_onEvent)
            _commonDialogView.SetSkip(true);
    }

    /// <summary>Only its buttons lead on.</summary>
    public override bool Hurry()
    {
        // One press hurries the typed line, if it has begun, as well as whatever the base class
        // hurries.
        OnSkip();
        return base.Hurry();
    }

    protected override void Build()
    {
        base.Build();
        _isPopupClose = false;
        // Both buttons close the popup and answer to Enter; this doesn't clash, because CoDialogue
        // shows just one of them.
        Plate(Row(
            Face(out var face, 132f),
            Paragraph().Color(Ink.Bone).As(out Label dialogText).Grow(),
            Row(
                GreenButton("supplyrequest_onemore_button").Main().As(out _oneMoreButtonButton).OnClick(OnClose).With(new EnterKey()),
                GreenButton("ok").Main().AtLeast(220f).As(out _finishButtonButton).OnClick(OnClose).With(new EnterKey()))
                .Gather(LayoutAlign.End).Width(340f))
            .Gap(24f).As(out _commonDialogView)).With(new PopIn()).Width(1160f).As(out _dialogue).At(Pin.Bottom, 0f, DialogueHeight).AddTo(Object);
        // The plate takes no pointer, so a click on its empty space can reach what lies beneath.
        _dialogue.Get<Image>()!.IsPointerTarget = false;
        face.SetSprite("icon_port_quartermaster");
        dialogText.FontSize = 28f;
        _commonDialogView.SetDialogLabel(dialogText);
    }

    protected override Piece Head() => Column(
        Layers(
            TagBanner(Title("supplyrequest_onemore"), isGood: true).As(out _oneMoreTitleGo),
            TagBanner(Title("supplyrequest_finish")).As(out _finishTitleGo)).Size(1600f, 92f),
        Headline().Centred().As(out _supplyRequestCountText)).Gap(16f);

    protected override Task OnBeforeShow(Argument arg)
    {
        // The popup may be shown again, so the flag and the parts of the last verdict are reset
        // before the base class goes on.
        _onEvent = false;
        foreach (var part in new[] { _oneMoreTitleGo, _finishTitleGo, _oneMoreButtonButton, _finishButtonButton, _dialogue })
            part.SetActive(false);
        _supplyRequestCountText.Text = L("supplyrequest_boxcount", arg.InventoryItems.Count);
        return base.OnBeforeShow(arg);
    }

    protected override void OnAllPresented() => OnEvent();

    protected override async Task OnBeforeClose()
    {
        // Stopped first, or the routine could still show a button or start a tutorial while the
        // popup closes.
        _coDialogue?.Stop();
        await base.OnBeforeClose();
        PopupSupplyRequest.PlayClosingTutorial(GameSystem.UserData.Tutorial);
    }

    private IEnumerator<RoutineStep> CoDialogue()
    {
        // The row after the current index says how many boxes earn another plane. With 5 there, 5
        // boxes or more are enough and 4 are not; with 0 the answer is to finish, however many
        // came.
        var needed = Table.SupplyRequestCount.ItemMap[CachedData.Index + 1].OneMoreCount;
        var isOneMore = needed >= 1 && SupplyRequestCount >= needed;
        (isOneMore ? _oneMoreTitleGo : _finishTitleGo).SetActive(true);
        if (isOneMore)
        {
            SoundPlayerManger.Instance.PlayOneShotSFX("firework");
            SoundPlayerManger.Instance.PlayOneShotSFX("supplyrequest_onemore_cheer");
        }

        _dialogue.SetActive(true);
        var words = L(isOneMore ? "supplyrequest_dialogue_onemore" : "supplyrequest_dialogue_finish", SupplyRequestCount);
        // Passes on the typing's steps one by one, so that the button waits for the whole line and
        // stopping this routine stops the typing too.
        for (var typing = _commonDialogView.CoShowDialog(words); typing.MoveNext();)
            yield return typing.Current;

        (isOneMore ? _oneMoreButtonButton : _finishButtonButton).SetActive(true);
        var tutorials = GameSystem.UserData.Tutorial;
        // The second tutorial plays only after the first has been cleared, and no more once it has
        // been cleared itself.
        if (tutorials.IsClearedTutorial(TutorialType.LobbySupplyRequest) && !tutorials.IsClearedTutorial(TutorialType.LobbySupplyRequest2))
            tutorials.PlayTutorial(TutorialType.LobbySupplyRequest2);
    }
}
