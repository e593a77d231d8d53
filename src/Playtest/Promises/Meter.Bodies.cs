namespace Quarnel.Playtest;

// What can be seen of the fighters from frame to frame.
public sealed partial class Meter
{
    private const float SecondsOfAWalk = 0.4f;

    private readonly Dictionary<int, float> _shields = [];
    private readonly Dictionary<int, (Vector3 From, double Since)> _walks = [];
    private readonly Dictionary<string, double> _coolingSince = [];

    /// <summary>Once in each frame.</summary>
    public void Look()
    {
        CloseFrame();
        if (Time.Delta <= 0f)
            return;
        foreach (var actor in Game.ActionActorContainer.GetAll())
        {
            if (actor.IsDie)
                continue;
            var isMine = actor.Info.OriginTeam == Team;
            var name = isMine ? actor.Info.TableData.NameKey : "enemies";
            MeasureShield(name, actor);
            MeasureWalk(name, actor);
            MeasureMoods(name, actor);
            if (!isMine)
                continue;
            NotePeak($"HP of {name}", Measure.Plain, actor.Info.Hp);
            NotePeak($"stamina of {name}", Measure.Plain, actor.Info.Stamina);
            NotePeak($"rounds of {name}", Measure.Plain, actor.Info.ATKCount);
            foreach (var skill in actor.ActorSystems.SkillSystem.GetSkillStatusList())
            {
                if (skill.Data.SkillType == SkillType.ActionSkill)
                    TimeCooldown($"cooldown of {name} {skill.Key}", skill);
            }
        }
        NotePeak("everybody on the squad's side", Measure.Plain,
            Game.ActionActorContainer.GetAll().Count(static it => it.Info.OriginTeam == Team && !it.IsDie));
    }

    private void MeasureShield(string name, IActionActor actor)
    {
        var (before, shield) = (_shields.GetValueOrDefault(actor.Id), InGameStatCalculator.GetShield(actor));
        _shields[actor.Id] = shield;
        if (shield <= before + 0.5f)
            return;
        Note($"shield of {name}", Measure.Plain, shield - before);
        Note($"shield of {name}, share of max HP", Measure.Percent, 100f * (shield - before) / actor.Info.MaxHp);
    }

    /// <summary>Over some steps: one alone may be a stumble.</summary>
    private void MeasureWalk(string name, IActionActor actor)
    {
        if (actor.State.CurrentState != ActorStateType.Move)
        {
            _walks.Remove(actor.Id);
            return;
        }
        var (from, since) = _walks.GetValueOrDefault(actor.Id, (actor.Position, Time.Now));
        if (Time.Now - since >= SecondsOfAWalk)
        {
            Note($"speed of {name}", Measure.Plain, MathF.Round((float)(actor.Position.GroundDistance(from) / (Time.Now - since)), 2));
            (from, since) = (actor.Position, Time.Now);
        }
        _walks[actor.Id] = (from, since);
    }

    private void TimeCooldown(string name, ISkillStatus skill)
    {
        if (skill.IsLockCoolTime)
            _coolingSince.Remove(name); // it is still at work
        else if (skill.ElapsedTimeFromUseSkill < skill.MaxCoolTime)
            _coolingSince.TryAdd(name, Time.Now);
        else if (_coolingSince.Remove(name, out var since))
            Note(name, Measure.Seconds, (float)(Time.Now - since));
    }
}
