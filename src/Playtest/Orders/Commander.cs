using InGame.Effect;

namespace Quarnel.Playtest;

/// <summary>What has become of an order.</summary>
public enum Outcome
{
    CarriedOut,
    Refused,

    /// <summary>He was stunned, thrown or slain before it was done, which all can see.</summary>
    Struck,

    /// <summary>The skill's card is dark, or shows none: it can't be ordered.</summary>
    Dark,

    /// <summary>The troop fell, or the stage was over, before it could be done.</summary>
    Overtaken,

    /// <summary>Nothing has come of it, and nothing was shown.</summary>
    Swallowed,
}

/// <summary>Orders a troop about with the mouse, and looks what comes of it. What he may expect he takes from the screen alone.</summary>
public sealed class Commander(ScriptedPlayer player, Chance chance)
{
    private const string Ping = "effect_move_ping";

    /// <summary>A drag that ends next to the troop, or before its head, is taken back.</summary>
    private const int ShortestWay = 3;
    private const int LongestWay = 8;
    private const float NearEnough = 0.6f;
    private const int FramesOfRest = 24;

    /// <summary>Seconds of the battle in which an order must be done.</summary>
    private const float Patience = 25f;

    private readonly HashSet<int> _struck = [];

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>Sees who is struck while an order is on its way.</summary>
    public void Watch(ActorEventParam happened, object[] arguments)
    {
        if (happened is ActorEventSetCanAct { CanAct: false } or ActorEventDie)
            _struck.Add(happened.ActorId);
    }

    public async Task<Outcome> Move(Unit troop, Plight plight)
    {
        Unit? held = null;
        var place = troop.Position + (Vector3.UnitX.TurnedOnGround(chance.Around(180f)) * chance.Between(ShortestWay, LongestWay));
        Game.InGameEvent.AddListener(Hear);
        if (plight == Plight.Busy)
            await Use(troop);
        if (IsOvertaken(troop))
            return Outcome.Overtaken;
        _struck.Clear();
        var (pings, from, letGoAt) = (GetPings(), troop.Position, Sight.PointOf(place)); // the window may end before that place
        await Hand.Drag(ActorPicker.ScreenPointOf(troop), letGoAt);
        Game.InGameEvent.RemoveListener(Hear);
        if (GetPings().Except(pings).FirstOrDefault().Effect is not { } ping)
        {
            // A blow can throw it away from under the pointer, or to where it was to go.
            var isMissed = held == null && troop.Position.GroundDistance(from) > troop.SizeRadius;
            var isThereAlready = troop.Position.GroundDistance(ScreenSpace.ToGround(letGoAt)) < ShortestWay;
            return IsRefused() ? Outcome.Refused
                : _struck.Contains(troop.Id) ? Outcome.Struck
                : isMissed || isThereAlready || IsOvertaken(troop) ? Outcome.Overtaken
                : Outcome.Swallowed;
        }
        var goal = ping.Transform.Position;
        return await Expect(held!, () => held!.Position.GroundDistance(goal) < NearEnough || held.Info.Stamina <= 0f); // his card shows it

        void Hear(InGameEventType type, object[] args)
        {
            if (type == InGameEventType.BulletTimeStart && args is [SkillUsingType.Move, Unit unit, ..])
                held = unit;
        }
    }

    public async Task<Outcome> UseSkill(Unit troop)
    {
        if (FindCard(troop) is not { ActionSkillStatus: { } skill } card || !card.CanUseSkill())
            return Outcome.Dark;
        var (uses, toasts) = (skill.SkillUseCount, GetToasts());
        _struck.Clear();
        var isReached = await Use(troop);
        return GetToasts().Except(toasts).Any() ? Outcome.Refused
            : !isReached || IsOvertaken(troop) ? Outcome.Overtaken
            : await Expect(troop, () => skill.SkillUseCount > uses);
    }

    /// <summary>With the rover's tactical weapon.</summary>
    public async Task<Outcome> Strike(Rcr rover, TwRcr weapon)
    {
        if (ObjectTree.Current.FindAll<TacticalWeaponButtonView>().Find(static it => it.IsShown) is not { } button || !button.CanUseSkill())
            return Outcome.Dark;
        var uses = weapon.UseCount;
        _struck.Clear();
        var isReached = await Use(button, rover);
        return !isReached || IsOvertaken(rover) ? Outcome.Overtaken
            : await Expect(rover, () => weapon.UseCount > uses && weapon.IsRunningTacticalWeapon);
    }

    /// <summary>Of two posts in the rift.</summary>
    public async Task<Outcome> Swap(InGameModeRiftInfiltration mode)
    {
        var cards = mode.View.DeplyingForWaveView.Object.GetInChildren<RiftTroopInfoViewContainer>()!.Cards
            .Where(static card => card.ArgumentData.Unit != null).ToList();
        if (chance.Some(cards, 2) is not [var from, var to])
            return Outcome.Refused; // a single card shows that there is nobody to swap with
        var (one, other) = (from.ArgumentData.Unit!, to.ArgumentData.Unit!);
        var (postOfOne, postOfOther) = (GetPost(one), GetPost(other));
        _struck.Clear();
        await Hand.Drag(Canvas.ScreenAt(from.Rect.Position), Canvas.ScreenAt(to.Rect.Position));
        // On its way to a far card it changes with each between.
        var areNeighbours = Math.Abs(cards.IndexOf(from) - cards.IndexOf(to)) == 1;
        return await Expect(one, () => IsAt(one, postOfOther) && (!areNeighbours || IsAt(other, postOfOne)));

        Vector3 GetPost(Unit troop) => mode.Map!.GetSubUnitSpawnPos(troop.GetSpawnIndex());

        static bool IsAt(Unit troop, Vector3 post) => troop.Position.GroundDistance(post) < NearEnough;
    }

    private async Task<bool> Use(Unit troop) => FindCard(troop) is { } card && await Use(card, troop);

    /// <summary>By dragging out of the card, or by two clicks.</summary>
    /// <returns>false when the card can't be reached</returns>
    private async Task<bool> Use(Component card, IActionActor user)
    {
        for (var place = Vector3.Zero; place != card.Rect.Position; await Wait.Frames(FramesOfRest))
            place = card.Rect.Position; // the row slides aside soon after a stage has begun
        if (Sight.FindClickable(it => it == card.Object) is not { } found)
            return false;
        var box = ScreenBox.Of(card.Rect); // behind the card itself nobody can be aimed at
        var enemies = Game.ActionActorContainer.GetAll().Where(static actor => Game.InGameModeBase!.IsEnemyUnit(actor) && !actor.IsDie)
            .Select(static actor => Sight.PointOf(actor.MiddlePosition)).Where(point => Vector2.Clamp(point, box.Min, box.Max) != point).ToList();
        var aim = enemies.Count > 0 ? chance.Of(enemies) : Sight.PointOf(user.Position + (Vector3.UnitX * 2f));
        if (chance.OneIn(2))
        {
            await Hand.Drag(found.Point, aim);
            return true;
        }
        await Hand.Click(found.Point);
        Input.Post(InputEvent.Move(aim));
        await Wait.Frames(2);
        await Hand.Click(aim);
        return true;
    }

    private async Task<Outcome> Expect(IActionActor troop, Func<bool> isDone)
    {
        var (end, self, mode) = (Time.Now + Patience, troop.Self, Game.InGameModeBase as InGameModeStage);
        var hasDied = troop.CTSOnDie.Token; // he may be revived in the same frame
        var stage = (mode?.CurrentStageNum, mode?.IsPlayAndPause);
        while (!isDone())
        {
            if (!self.HasActor || troop.IsDie || hasDied.IsCancellationRequested || mode is not { IsOver: false }
                || stage != (mode.CurrentStageNum, mode.IsPlayAndPause))
                return Outcome.Overtaken;
            if (IsRefused())
                return Outcome.Refused;
            if (_struck.Contains(troop.Id))
                return Outcome.Struck;
            if (Time.Now > end)
                return Outcome.Swallowed;
            if (Game.Popup.GetPopupCount() > 0)
                await player.Act();
            await Wait.NextFrame();
        }
        return Outcome.CarriedOut;
    }

    /// <summary>Something has come between the hand and the troop, and be it the end of the wave.</summary>
    private static bool IsOvertaken(IActionActor troop) =>
        troop.IsDie || Game.Popup.GetPopupCount() > 0 || Game.InGameModeBase is not InGameModeStage { IsOver: false, IsPlayAndPause: true };

    /// <summary>In a crowd the pointer may have met another.</summary>
    private static bool IsRefused() => ObjectTree.Current.FindAll<ShadowTroop>().Exists(static shadow => shadow.IsRefusing);

    private static TroopInfoView? FindCard(Unit troop) =>
        ObjectTree.Current.FindAll<TroopInfoView>().Find(card => card is { IsShown: true } && card.ParamData.Actor == troop);

    /// <summary>Each with its life: the pool lends the same one again.</summary>
    private static List<(Effect Effect, int Life)> GetPings() =>
        [.. (Game.EffectService.SpawnedEffects.GetValueOrDefault(Ping) ?? []).Select(static ping => (ping, ping.LifeNumber))];

    private static List<ToastMessageView> GetToasts() => ObjectTree.Current.FindAll<ToastMessageView>();
}
