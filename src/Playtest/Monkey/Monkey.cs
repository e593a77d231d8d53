namespace Quarnel.Playtest;

/// <summary>Does anything with mouse and keys, mostly where something can come of it. He works with a window as without.</summary>
public sealed partial class Monkey(Chance chance, Trail trail)
{
    /// <summary>Of the times that he could give up or quit: or no battle would last, and no dead end.</summary>
    private const int ChancesPerGivingUp = 12;

    private readonly Curiosity _curiosity = new(chance);
    private string _screen = "";

    private static bool IsFighting => Whereabouts.Battle != null && Whereabouts.Popups.Count == 0;

    private static bool IsAskedToQuit => Whereabouts.Popups is [.., PopupAlert alert] && Sight.Says(alert.Object, "system_asking_quitgame");

    /// <summary>One input, and the time until the next.</summary>
    /// <param name="isEarnest">he does no mischief, and looks for the way on</param>
    public async Task Act(bool isEarnest = false)
    {
        _screen = Whereabouts.Screen;
        if (Whereabouts.Lesson?.Guide is { IsPossible: true } guide && chance.OneIn(2))
            await (guide.To is { } to ? Drag(guide.From, to) : Click(("the guide", guide.From)));
        else if (IsAskedToQuit && (isEarnest || !chance.OneIn(ChancesPerGivingUp)))
            await Press(Key.Escape);
        else
            await (isEarnest ? SeekWayOn() : DoAnything());
        await (isEarnest ? Wait.RealSeconds(0.7f) : Dawdle());
    }

    private Task DoAnything() => chance.Between(1, 100) switch
    {
        <= 25 when IsFighting => DragInTheField(),
        <= 58 => Click(PickControl()),
        <= 65 => ClickFast(PickControl()),
        <= 69 => ClickTwoAtOnce(),
        <= 72 => ClickWithBackKey(),
        <= 75 => HoldThrough(),
        <= 81 => Click(PickAnything()),
        <= 83 => Click(PickAnything(), chance.OneIn(4) ? Key.MouseMiddle : Key.MouseRight),
        <= 88 => Drag(PickAnything().Point, PickAnything().Point),
        <= 91 => TurnWheel(),
        <= 93 => Hover(),
        <= 95 => Press(Key.Escape),
        <= 98 => PressByKeyboard(),
        <= 99 => Press(chance.Of(AllKeys)),
        _ => LookAway(),
    };

    /// <summary>Giving up is no way on.</summary>
    private Task SeekWayOn()
    {
        var top = Whereabouts.Popups.LastOrDefault();
        if (top is PopupInGamePause || (top != null && chance.OneIn(2)))
            return Press(Key.Escape);
        var controls = Sight.FindClickables(static it => it.Name != "PauseButton");
        return Click(controls.Count > 0 && !chance.OneIn(5) ? Aim(chance.Of(controls)) : PickPlace());
    }

    /// <summary>Often less than a popup needs to come or go. A fight must get its time.</summary>
    private ValueTask Dawdle() => chance.Between(1, 10) switch
    {
        <= 2 => Wait.Frames(chance.Between(1, 4)),
        <= 9 when IsFighting => Wait.RealSeconds(chance.Between(5, 25) / 10f),
        <= 9 => Wait.RealSeconds(chance.Between(15, 45) / 100f),
        _ => Wait.RealSeconds(chance.Between(5, 20) / 10f),
    };

    private static (string Name, Vector2 Point) Aim(Clickable control) => (Curiosity.NameOf(control.Object), control.Point);

    private (string Name, Vector2 Point) PickControl()
    {
        var spares = Whereabouts.Battle != null && !chance.OneIn(ChancesPerGivingUp);
        var controls = Sight.FindClickables(it => !spares || !(it.Name == "PauseButton" || Sight.Says(it, "give_up")));
        return controls.Count > 0 ? Aim(_curiosity.Choose(controls)) : PickPlace();
    }

    /// <summary>Also what is greyed out, covered, or only to be dragged.</summary>
    private (string Name, Vector2 Point) PickAnything()
    {
        var elements = InterfaceSystem.Current.Elements.Where(static it => it.Graphic.IsPointerTarget).ToList();
        if (elements.Count == 0 || chance.OneIn(3))
            return PickPlace();
        var rect = elements[Math.Max(chance.Between(0, elements.Count - 1), chance.Between(0, elements.Count - 1))].Graphic.Rect;
        return ("an element", Canvas.ScreenAt(rect.ToWorld(new Vector3(rect.Min + (rect.Size / 2f), 0f))));
    }

    /// <summary>A little beyond the picture, too: the window may be wider.</summary>
    private (string Name, Vector2 Point) PickPlace() =>
        ("a place", ScreenSpace.Size * new Vector2(0.5f + chance.Around(0.52f), 0.5f + chance.Around(0.52f)));

    /// <summary>A troop or a card, to somebody or anywhere.</summary>
    private Task DragInTheField()
    {
        var actors = GameSystem.Instance.ActionActorContainer.GetAll().Select(static actor => Sight.PointOf(actor.MiddlePosition)).ToList();
        var troops = Whereabouts.Battle!.SubAliveUnits.Select(static troop => ActorPicker.ScreenPointOf(troop)).ToList();
        return Drag(
            troops.Count > 0 && chance.OneIn(2) ? chance.Of(troops) : PickControl().Point,
            actors.Count > 0 && chance.OneIn(2) ? chance.Of(actors) : PickPlace().Point);
    }
}
