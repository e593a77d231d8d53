/*
 * Drives a single beam of a drone's laser: it picks the enemies, draws the stretches between them
 * and deals the damage. The module calls Update on each of its runners, and a runner looks at the
 * others' base targets so that two beams don't pick the same one. An update first deals with those
 * of the last round who have died, then aims again, then draws, and burns if the interval is over.
 * _allTargets carries the chain of enemies from one update to the next, so the order of these
 * steps matters.
 */
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

public partial class InterceptionLaserModule
{
    /// <summary>One beam: it holds an enemy as long as it can, and grows hotter meanwhile.</summary>
    private sealed class InterceptionLaserRunner
    {
        private readonly InterceptionLaserModule _module;
        private readonly ActorHelper.SkillDamageFrom _cause = new(DronePilot.SkillIdInterceptionLaser);
        private readonly float _searchRange;
        private readonly float _atkInterval;
        private readonly float _powerUpDuration;
        private readonly float _powerUpPercent;

        /// <summary>Whom it holds, and after him whom it bends on to.</summary>
        private readonly List<Target> _allTargets = [];

        /// <summary>One stretch to each of them.</summary>
        private readonly List<InterceptionLaser> _laserList = [];

        private Target? _baseTarget;
        private Target? _reflectTarget;
        /// <summary>
        /// Kept when the target changes, so a beam that jumps to a new enemy still waits out the
        /// old interval.
        /// </summary>
        private double _nextATKTime;
        /// <summary>
        /// Seconds on the present base target. A change of the reflect target leaves it as it is.
        /// </summary>
        private float _targetDuration;
        private SoundPlayerManger.LoopSFXPlayer? _loopSfxPlayer;

        public InterceptionLaserRunner(InterceptionLaserModule module)
        {
            _module = module;
            // The drone must have this skill already when the module starts, or the constructor
            // throws.
            var skill = Drone.FindSkill(DroneUnit.InterceptionLaser)!;
            var values = skill.EffectValues;
            (_searchRange, _atkInterval, _powerUpDuration, _powerUpPercent) = (skill.ATKRange, values[1], values[2], values[3]);
        }

        private DroneUnit Drone => _module.Drone;

        public void Update()
        {
            // Has to come before Aim, which clears _allTargets and takes up nobody without health.
            // Afterwards the dead could no longer be found here.
            BlowUpTheDead();
            Aim();
            // The runner stays in the module's list and searches again at each update, so going
            // dark here isn't final.
            if (_baseTarget == null)
            {
                Kill();
                return;
            }

            _loopSfxPlayer ??= SoundPlayerManger.Instance.GetLoopSFXPlayer("drone_interceptionlaser", _module.KillToken);
            _targetDuration += Time.Delta;
            var (step, factor) = GetPower();
            UpdateLaserView(step);
            if (Time.Now > _nextATKTime)
                Burn(factor);
        }

        /// <summary>Dark and silent, until the next update finds somebody.</summary>
        public void Kill()
        {
            ShowStretches(0);
            if (!_module.KillToken.IsCancellationRequested) // else it has ended with the module
                _loopSfxPlayer?.Kill();
            _loopSfxPlayer = null;
        }

        private void Aim()
        {
            // A null target can't be held either, so a beam without one searches at every update.
            // One that has a target keeps him, even when others come nearer, and loses its heat
            // only with him.
            if (!CanHold(_baseTarget))
                (_baseTarget, _targetDuration) = (SearchBaseTarget(), 0f);
            // The search for a base leaves out only the beams' bases, so the new base can be the
            // very enemy that this beam was bent on to. Then somebody else is needed for the
            // second stretch.
            if (_baseTarget == null || !Drone.Has(ReflecFraction))
                _reflectTarget = null;
            else if (!CanHold(_reflectTarget) || _reflectTarget!.Id == _baseTarget.Id)
                _reflectTarget = SearchReflectTarget(_baseTarget);

            // The order is the path of the beam: the base first, then the reflect target.
            // UpdateLaserView draws from one to the next.
            _allTargets.Clear();
            if (_baseTarget != null)
                _allTargets.Add(_baseTarget);
            if (_reflectTarget != null)
                _allTargets.Add(_reflectTarget);
        }

        private bool CanHold(Target? target) => target is { IsDie: false, Hp: > 0f } && IsInRange(target.Position);

        /// <summary>
        /// Measured from the drone for the reflect target too, not from the enemy that the beam is
        /// bent at.
        /// </summary>
        private bool IsInRange(Vector3 position) => Vector3.Distance(position, Drone.Position) <= _searchRange;

        private Candidates FindInRange() => Drone.FindEnemies().Keep(this, static (enemy, beam) => beam.IsInRange(enemy.Position));

        /// <summary>As chance will, but nobody whom another beam of the drone holds.</summary>
        private Target? SearchBaseTarget()
        {
            using var free = FindInRange();
            // This beam is in the list as well, so the target it has just lost is left out too. A
            // beam without a base gives null, which no id equals, and so removes nobody. With two
            // beams and one enemy in range, the second beam stays dark.
            foreach (var beam in _module._laserList)
                free.Keep(beam._baseTarget?.Id, static (enemy, held) => enemy.Id != held);
            return free.Count > 0 ? free[Dice.Range(0, free.Count)].Self : null;
        }

        /// <summary>
        /// The nearest to the drone, not to the held enemy. Other beams aren't asked, so two of
        /// them may bend on to the same one.
        /// </summary>
        private Target? SearchReflectTarget(Target held)
        {
            using var others = FindInRange().Keep(held.Id, static (enemy, id) => enemy.Id != id);
            others.OrderBy(Drone.Position, static (enemy, from) => Vector3.DistanceSquared(enemy.Position, from));
            return others.Count > 0 ? others[0].Self : null;
        }

        /// <summary>
        /// The step picks the look, the factor multiplies the damage. Percents are added before
        /// they are applied: with 50 for the power-up and 30 for the amplifying lens, step 2 gives
        /// 1.5 and step 3 gives 1.8, not 1.95.
        /// </summary>
        private (int Step, float Factor) GetPower()
        {
            // The lens system's second value counts as time already held, so the beam gets hot
            // that much sooner.
            var heldFor = _targetDuration + Drone.GetValue(LensRotatingSystem, 1);
            if (heldFor <= _powerUpDuration)
                return (1, 1f);
            // Asked only once the power-up time is over, so a shorter time on the amplifying lens
            // doesn't bring step 3 before that.
            return Drone.FindValues(AmplifyingLens) is [var seconds, var percent, ..] && heldFor > seconds
                ? (3, 1f + ((_powerUpPercent + percent) / 100f))
                : (2, 1f + (_powerUpPercent / 100f));
        }

        /// <summary>The overcharger is in the drone's damage already, and counts again: its card says so.</summary>
        private void Burn(float factor)
        {
            // Counted from now, not from the time that was due: a late update delays the next
            // burn, and none is made up for.
            _nextATKTime = Time.Now + _atkInterval;
            var damage = Drone.GetInterceptionLaserDamage() * Drone.GetFactor(Overcharger) * factor
                * (1f - (Drone.GetValue(DivisionLaser, 1) / 100f));
            // If thorns end the drone here, Kill empties _laserList but leaves _allTargets alone,
            // so this loop can go on.
            foreach (var target in _allTargets)
                Drone.Attack(damage, _cause, target);

            if (Drone.FindValues(WeaponModuleType.InterceptionLaserTriggerDamage) is not [var percent, ..])
                return;
            // Those who touch a stretch without being its target take a share of the damage, heat
            // included. The stretches were placed earlier in the same update.
            var crossing = _laserList.SelectMany(laser => laser.GetTriggerActors(Drone)).ToTargets().Except(_allTargets);
            Drone.Attack(damage * percent / 100f, ActorHelper.EmptyDamageFrom.Nameless, [.. crossing]);
        }

        private void BlowUpTheDead()
        {
            if (Drone.FindValues(HeatExplosion) is not [var diameter, var percent, ..])
                return;
            // Still the targets of the last update, whoever it was that killed them since. The
            // blast takes the plain laser damage, without the beam's heat.
            foreach (var target in _allTargets)
            {
                if (target.Hp > 0f)
                    continue;
                var around = Physics2D.FindInCircle(target.Position, diameter / 2f, Drone.Enemies(target.Layer)).ToTargets();
                Drone.Attack(Drone.GetInterceptionLaserDamage() * percent / 100f, ActorHelper.EmptyDamageFrom.Nameless, around);
                GameSystem.Instance.EffectService.Show("effect_explosion_interceptionlaser", target.MiddlePosition)?.ReachTo(diameter / 2f);
                BattleSound.Play("drone_heatexplosion");
            }
        }

        private void UpdateLaserView(int powerStep)
        {
            // Makes both lists equally long, which the shared index below relies on.
            ShowStretches(_allTargets.Count);
            var from = Drone.MiddlePosition;
            for (var i = 0; i < _laserList.Count; i++)
            {
                var to = _allTargets[i].MiddlePosition;
                _laserList[i].SetPowerLaser(powerStep);
                _laserList[i].SetLaserScaleAndPosition(from, to);
                from = to;
            }
        }

        private void ShowStretches(int count)
        {
            while (_laserList.Count < count)
                _laserList.Add(PoolService.SpawnGameObject<InterceptionLaser>("effect_interceptionlaser", Drone.MiddlePosition)!);
            // Takes away from the end, so the stretches nearest to the drone stay: with two shown
            // and a count of 1, the one at index 1 goes back to the pool.
            for (; _laserList.Count > count; _laserList.RemoveAt(count))
            {
                if (_laserList[count].IsAlive()) // not when the scene has taken it along
                    PoolService.PushToPool(_laserList[count]);
            }
        }
    }
}
