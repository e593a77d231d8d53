namespace View;

/// <summary>A tooltip that stays until the next click, wherever that goes. What lies under that click gets it too.</summary>
public partial class PopupToolTipView : CommonPopupView<ToolTipView.Param>
{
    /// <summary>A key can open another popup without any click.</summary>
    private bool IsOvertaken => IsShown && GameSystem.Instance.Popup.Top != this;

    /// <summary>Explains an element; one that is open already moves there.</summary>
    public static void Spawn(ToolTipView.Param param)
    {
        var system = GameSystem.Instance;
        if (system.GetCurrentScene() is not { } scene)
            return;
        // Above what it explains: rewards lie over all other popups.
        var root = IsBelow(param.TargetRect.Object, scene.PopupRoot_4) ? scene.PopupRoot_4 : scene.PopupRoot_2;
        if (system.Popup.GetOrSpawn<PopupToolTipView>(root) is not { } popup)
            return;
        popup.Object.SetParent(root, keepWorldPlace: false);
        popup.Show(param).Forget();
    }

    protected override async Task OnAfterShow(ToolTipView.Param param)
    {
        await base.OnAfterShow(param);
        _toolTipView.Show(param).Forget();
    }

    protected override void OnUpdate()
    {
        var target = CachedData.TargetRect.Object;
        if (Input.WentDown(Key.MouseLeft))
            OnClickBackGround();
        else if (!target.IsAlive() || !target.IsActive || IsOvertaken)
            OnClose();
    }

    private static bool IsBelow(GameObject? at, GameObject root)
    {
        while (at != null && at != root)
            at = at.Parent;
        return at != null;
    }
}
