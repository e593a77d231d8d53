using InGameHelper;

namespace Quarnel;

/// <summary>
/// What main trees are made of. The urgent branches are the same for all and break off whatever stands below them; an
/// actor's own business runs to its end before the next is chosen, so an empty magazine doesn't cut the last shot short.
/// </summary>
public static partial class MainBranches
{
    private const float SecondsToFall = 0.5f;

    private static readonly Curve FallCurve = new((0f, 1f), (0.5f, 0.75f), (1f, 0f));

    extension(TreeVariables mind)
    {
        /// <param name="business">the first of them that doesn't fail is what it does</param>
        public Node OfUnit(params Node[] business) =>
            Live([Die(), mind.TakeOrder(), Fall(), Hold(), mind.UseOrderedSkill(), mind.MoveAsOrdered(), mind.Flee()], business);

        /// <inheritdoc cref="OfUnit"/>
        public Node OfObject(params Node[] business) => Live([Die(), mind.TakeOrder(), Hold(), mind.UseOrderedSkill()], business);

        /// <summary>
        /// Above the hold: a stun and a death come as the order to drop everything. It fails when it is done, so that the
        /// order is carried out in the same frame.
        /// </summary>
        private OnEvent TakeOrder()
        {
            var order = mind.Get<SharedDispatchCommand>("Command");
            var dispatch = new UnitNode_DispatchCommand { DispatchCommand = order };
            return new OnEvent(CommandSystem.DispatchEvent, order, new Always(NodeStatus.Failure, dispatch));
        }

        private OnEvent UseOrderedSkill()
        {
            var (order, skillId) = (mind.Order, mind.Text("OrderedSkill"));
            var use = new UnitNode_UseSkill { SkillId = skillId, UserSkillCommandData = order };
            return new OnEvent(CommandSystem.SkillEvent, order, new Sequence(
                new Node_SetSharedSplitUserSkillCommandData { UserSkillCommandData = order, SkillId = skillId },
                new UnitNode_Do<IActionActor>(actor => actor.Target = order.Value.Target),
                CarryOut(ActorStateType.Skill, use)));
        }

        private OnEvent MoveAsOrdered()
        {
            var order = mind.Get<SharedMoveCommand>("MoveCommand");
            var move = new UnitNode_Move
            {
                MoveCommand = order,
                UsePosition = true,
                UseUpdateUtillArrive = true,
                UseToBeSmall = true,
                IsLookDestination = true,
                ForceRunAnimation = true,
            };
            // Whoever is snared can't go, and pays nothing for it.
            var walk = new Sequence(new UnitNode_IsCanMove(), new UnitNode_MoveCoolTime { Command = order }, move);
            return new OnEvent(CommandSystem.MoveEvent, order, new Sequence(
                CarryOut(ActorStateType.Move, walk),
                new UnitNode_Do<IActionActor>(FaceWhatIsToCome)));
        }

        /// <summary>Whoever was deployed to the rear would wait with his back to the enemy.</summary>
        private static void FaceWhatIsToCome(IActionActor actor)
        {
            if (GameSystem.Instance.InGameModeBase is { ModeType: ModeType.Defense, IsPlay: false })
                ActorHelper.Action.LookDirection(actor, Vector3.UnitX);
        }

        /// <summary>A step in each frame, so that it ends with the fear.</summary>
        private When Flee()
        {
            var away = mind.Point("Away");
            var step = new UnitNode_Move
            {
                Position = away,
                UsePositionToDirection = true,
                UseStamina = false,
                IsLookDestination = true,
                ForceRunAnimation = true,
            };
            return Urgent(
                new Sequence(new UnitNode_HasForceMoveDirection { Direction = away }, new UnitNode_IsCanMove()),
                new Sequence(new UnitNode_ChangeState { StateType = ActorStateType.Move }, step));
        }
    }

    private static Sequence Live(Node[] urgent, Node[] business) =>
        new(new UnitNode_UseInitializeSkills(), new Repeat(new UrgentFirst(urgent, business)));

    private static bool IsFalling(IActionActor actor) => actor.State.CurrentState == ActorStateType.Fall;

    private static bool IsHeld(IActionActor actor) => !actor.CanAct || actor.IsLockMainBt;

    /// <summary>Hits kill nobody: this does. Who is killed outright meanwhile, or even revived, is done with dying.</summary>
    private static When Die() => Urgent(new UnitNode_CanDie(), new Sequence(
        new UnitNode_SetDying(),
        new UnitNode_Stop(),
        While(static actor => actor.IsDyingOnBt && !actor.IsDie, new Sequence(new UnitNode_UseDieSkill(), new UnitNode_SetDie()))));

    private static When Fall() => Urgent(
        new UnitNode_Is<IActionActor>(IsFalling),
        new UnitNode_Fall { HeightCurve = FallCurve, Duration = SecondsToFall });

    /// <summary>Stunned, dead, or led by a script: whoever holds it also chooses its clip.</summary>
    private static When Hold() => While(
        IsHeld,
        new Sequence(new UnitNode_ChangeState { StateType = ActorStateType.Idle }, new UnitNode_Hold()),
        interrupts: true);

    private static When Urgent(Node condition, Node child) => new(condition, child) { Interrupts = true };

    private static When While(Func<IActionActor, bool> holds, Node child, bool interrupts = false) =>
        new(new UnitNode_Is<IActionActor>(holds), child) { IsWatched = true, Interrupts = interrupts };

    private static Selector CarryOut(ActorStateType state, Node ordered) => new(
        new UnitDecorator_InState { StateType = state, IsCommand = true, Child = ordered },
        new UnitNode_Do<IActionActor>(static actor => actor.ActorSystems.CommandSystem.RefuseLatest()));

    private static UnitDecorator_InState InState(ActorStateType state, Node child) => new() { StateType = state, Child = child };

    /// <summary>Nearly always nothing is urgent, and one look at the actor spares asking each of those branches.</summary>
    private sealed class UrgentFirst(Node[] urgent, Node[] business) : Selector([.. urgent, .. business])
    {
        private readonly int _urgentCount = urgent.Length;

        private IActionActor _actor = null!;

        protected override int FirstPossibleRank => MayBeUrgent ? 0 : _urgentCount;

        /// <summary>Whatever can begin an urgent branch must be named here.</summary>
        private bool MayBeUrgent =>
            Tree.HasEvents || UnitNode_CanDie.IsDue(_actor) || IsFalling(_actor) || IsHeld(_actor) || _actor.ForceMoveDirection != null;

        /// <summary>An actor that is gone is reported by the tasks below.</summary>
        protected override void OnAwake() => _actor = GameSystem.Instance.ActionActorContainer.Get(BtHelper.GetActorId(Tree))!;
    }
}
