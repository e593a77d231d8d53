namespace View;

public abstract class BaseUsingSkillButton<TParam> : View<TParam>, IUsingSkillButton
{
    public virtual BulletTimeUsageGuideType UsageGuideType => throw new NotImplementedException();
    public virtual void OnRunSkill() => throw new NotImplementedException();
    public virtual void OnCancelSkill(bool cancellable) => throw new NotImplementedException();
    public virtual void OnPointerClick(PointerEvent? pointer) => throw new NotImplementedException();
    public virtual void OnBeginDrag(PointerEvent? pointer) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent? pointer) => throw new NotImplementedException();
    public virtual void OnEndDrag(PointerEvent? pointer) => throw new NotImplementedException();
}
