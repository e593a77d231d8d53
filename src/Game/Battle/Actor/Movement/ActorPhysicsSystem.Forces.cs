using Config;

namespace InGame.Actor.System;

public partial class ActorPhysicsSystem
{
    private readonly List<MoveForce> _moveForceList = [];

    private float _maxMoveCoolTime;
    private bool _isFullMoveCoolTime;

    /// <summary>Whether it is being pushed. It can't walk meanwhile.</summary>
    public bool IsForceMove => _moveForceList.Count > 0;

    /// <param name="force">the whole way that it is pushed</param>
    /// <param name="duration">at least a fixed step</param>
    public void AddForce(Vector3 force, float duration)
    {
        if (!_isPause)
            _moveForceList.Add(new MoveForce(force, MathF.Max(duration, Time.FixedStep)));
    }

    public void ClearMoveForce() => _moveForceList.Clear();

    /// <summary>Pushes it one fixed step further, by all forces together.</summary>
    public void ApplyForce()
    {
        var offset = Vector3.Zero;
        for (var i = _moveForceList.Count - 1; i >= 0; i--)
        {
            var force = _moveForceList[i];
            if (force.Force.LengthSquared() <= force.AppliedForce.LengthSquared())
            {
                _moveForceList.RemoveAt(i);
                continue;
            }
            var step = force.Force * (Time.FixedStep / force.Duration);
            force.AppliedForce += step;
            offset += step;
        }
        Move(offset);
    }

    /// <summary>Outside the fight a unit needs no rest, and none counts while it walks.</summary>
    public void ChargeMoveCoolTime()
    {
        if (_maxMoveCoolTime <= 0f || GameSystem.InGameModeBase is not { } mode)
            return;
        var info = Actor.Info;
        if (!mode.IsPlayAndPause)
        {
            info.MoveCoolTime = _maxMoveCoolTime;
            _isFullMoveCoolTime = true;
            return;
        }
        if (Actor.State.CurrentState == ActorStateType.Move)
            return;

        info.MoveCoolTime += Time.FixedStep;
        var isFull = info.MoveCoolTime >= _maxMoveCoolTime;
        if (isFull == _isFullMoveCoolTime)
            return;
        _isFullMoveCoolTime = isFull;
        if (!isFull)
            return;
        Actor.View.PlayTint(TintType.FullMoveCoolTime);
        SoundPlayerManger.Instance.PlayOneShotSFX("full_move_cooltime", "InGame");
    }
}
