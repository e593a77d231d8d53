namespace View;

/// <summary>The row of the squad's cards. It makes way for the panel of the deployment, and follows the troops' weapons.</summary>
[Template]
public class TroopInfoViewContainer : View<IReadOnlyList<Unit>>
{
    private const float SlideSeconds = 0.5f;
    private const float Margin = 32f;

    private readonly Dictionary<Unit, TroopInfoView> _troopInfoViews = [];
    private LayoutGroup _layoutGroup = null!;
    private FitToContent _contentSizeFitter = null!;
    private Tween? _tween;
    private float _slide;
    private bool _isReadyStage;

    public TroopInfoView Add(Unit unit)
    {
        if (_troopInfoViews.TryGetValue(unit, out var known))
            return known;

        var skill = unit.ActorSystems.SkillSystem.GetFirstSkillStatus<ActionSkillStatus>();
        var template = skill?.Data.SkillSlotPrefabName ?? nameof(TroopInfoView);
        var card = GameSystem.View.Spawn<TroopInfoView>(template, Object)
            ?? throw new InvalidOperationException($"There is no card '{template}'");
        card.Show(new TroopInfoView.Param(unit, skill, TroopInfoView.MakeInputBridge())).Forget();
        _troopInfoViews.Add(unit, card);
        card.Object.SiblingIndex = unit.GetSpawnIndex();
        return card;
    }

    public void Remove(Unit unit)
    {
        // Closed while it is still listed: that may end a bullet time, which gives the card back.
        _troopInfoViews.GetValueOrDefault(unit)?.Close().Forget();
        _troopInfoViews.Remove(unit);
    }

    /// <summary>Lends a card to the panel of bullet time. The others keep their places meanwhile.</summary>
    public TroopInfoView? GetParentTroopInfoView(Unit unit)
    {
        _layoutGroup.Enabled = _contentSizeFitter.Enabled = false;
        return _troopInfoViews.GetValueOrDefault(unit); // the rift has none to lend
    }

    /// <summary>Takes the lent card back.</summary>
    public void RefreshParentTroopInfoView(Unit unit)
    {
        if (_troopInfoViews.TryGetValue(unit, out var card) && card.IsInUse)
        {
            card.Object.SetParent(Object);
            card.Transform.LocalRotation = Quaternion.Identity;
            card.Object.SiblingIndex = unit.GetSpawnIndex();
        }
        _layoutGroup.Enabled = _contentSizeFitter.Enabled = true;
    }

    public void SetPosition(bool isLeft)
    {
        _tween?.Kill();
        _tween = Tween.Value(_slide, isLeft ? 1f : 0f, SlideSeconds, Slide, this).InRealTime()
            .With(Ease.InOutCubic); // the panel has gone before they come to where it lay
    }

    public override void HandleInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.MyTroopSpawn && IsShown)
            Add((Unit)args[0]); // who joins later, also without a weapon that would announce him
        else if (type == (_isReadyStage ? InGameEventType.NextWave : InGameEventType.ReadStage))
            SetPosition(_isReadyStage = !_isReadyStage);
    }

    protected override void Build()
    {
        _layoutGroup = Object.Add(new HorizontalGroup { Spacing = 14f });
        _contentSizeFitter = Object.Add(new FitToContent());
        new Piece(Object).At(Pin.Bottom, 0f, 26f);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameSystem.InGameEvent.AddListener(HandleInGameEvent);
    }

    protected override Task OnBeforeShow(IReadOnlyList<Unit> arg)
    {
        GameSystem.ActorEvent.AddListener(OnEvent);
        foreach (var unit in arg)
            Add(unit);
        return base.OnBeforeShow(arg);
    }

    protected override async Task OnBeforeClose()
    {
        await base.OnBeforeClose();
        GameSystem.ActorEvent.RemoveListener(OnEvent);
    }

    protected override void OnDestroy()
    {
        if (GameSystem.IsCreated)
        {
            GameSystem.InGameEvent.RemoveListener(HandleInGameEvent);
            GameSystem.ActorEvent.RemoveListener(OnEvent);
        }
        base.OnDestroy();
    }

    private static string? FindActionSkillId(Unit unit)
        => unit.WeaponSystem.EquippedWeapons.Select(static weapon => weapon.SkillId)
            .FirstOrDefault(static id => Table.UnitSkills.ItemMap[id].SkillType == SkillType.ActionSkill);

    /// <summary>By its pivot, so that it ends at the margin however many cards it has by then.</summary>
    private void Slide(float share)
    {
        _slide = share;
        Rect.Pivot = Rect.Pivot with { X = (1f - share) / 2f };
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = share * (Margin - (ScreenSpace.Width / 2f)) };
    }

    private void OnEvent(ActorEventParam happened, object[] args)
    {
        if (happened is not ActorEventChangeWeapon || GameSystem.ActionActorContainer.Get(happened.ActorId) is not Unit unit
            || !unit.Info.IsPlayable || unit.OwnerPlayerId != GameSystem.InGameModeBase?.MyPlayerState.PlayerId)
        {
            return;
        }

        if (_troopInfoViews.TryGetValue(unit, out var card) && card.ActionSkillStatus?.Data.Id == FindActionSkillId(unit))
            return;
        Remove(unit);
        Add(unit);
    }
}
