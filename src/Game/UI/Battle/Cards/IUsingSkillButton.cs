namespace View;

/// <summary>The hint that stands over the battlefield while the player aims.</summary>
public enum BulletTimeUsageGuideType { None, Move, Target, Range, Oneself, All, KillZoneDrone }

/// <summary>A troop's card or the tactical weapon's button, as the panel of bullet time sees it.</summary>
public interface IUsingSkillButton : IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    BulletTimeUsageGuideType UsageGuideType { get; }
    GameObject Object { get; }

    bool CanUseSkill();

    void OnRunSkill();

    /// <summary>Shows or hides the mark that says: back here to cancel.</summary>
    void OnCancelSkill(bool cancellable);
}
