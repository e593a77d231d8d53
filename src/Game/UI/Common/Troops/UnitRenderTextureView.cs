namespace View;

/// <summary>How much of a model its picture shows.</summary>
public enum ModelFraming
{
    Whole,

    /// <summary>With room for a weapon that is held up.</summary>
    Cheering,

    /// <summary>From the hips up.</summary>
    Bust,
}

/// <summary>A unit's model as a living picture. Layouts get one from <see cref="Kit.ModelStage"/> or <see cref="Kit.Model"/>.</summary>
[Template]
public class UnitRenderTextureView : RenderTextureView<UnitRenderTextureView.Data>
{
    /// <summary>Where a whole model stands, as a share of the picture's height.</summary>
    public const float FloorShare = 0.1f;

    private const float Pitch = 10f;

    private int? _cacheUnitId;

    public sealed record Data(int UnitId, Vector3 StudioOffset = default) : IRenderTextureViewData
    {
        public Task<GameObject?> GetRenderTarget() => PoolService.SpawnGameObjectAsync(Table.Actors.GetActor(UnitId).LobbyPrefabName);
    }

    /// <summary>The handle of the model that is shown.</summary>
    public LobbyActor? LobbyActor { get; private set; }

    public ModelFraming Framing { get; set; }

    /// <summary>Grey puts it into the shade.</summary>
    public Color Tint
    {
        get => _rawImgRenderTexture.Color;
        set => _rawImgRenderTexture.Color = value;
    }

    /// <summary>Enlarges the picture about the model's feet. A scale of the view itself would reach the model, too.</summary>
    public float Zoom
    {
        set => _rawImgRenderTexture.Rect.LocalScale = new Vector3(value);
    }

    public Task TestShow(int unitId) => Show(new Data(unitId));

    protected override void Build()
    {
        Rect.SizeDelta = new Vector2(480f, 640f);
        BuildStudio(middle: 0f, pitch: Pitch);
        _rawImgRenderTexture.IsPointerTarget = false;
        _rawImgRenderTexture.Rect.Pivot = new Vector2(0.5f, FloorShare);
    }

    protected override Task OnBeforeShow(Data arg)
    {
        if (_cacheUnitId == arg.UnitId)
            return Task.CompletedTask;

        _cacheUnitId = arg.UnitId;
        return base.OnBeforeShow(arg);
    }

    protected override async Task OnAfterShow(Data param)
    {
        await base.OnAfterShow(param);
        LobbyActor = _goModelRoot.GetInChildren<LobbyActor>(includeInactive: true);
        if (LobbyActor != null)
            Aim(LobbyActor.Size);
    }

    protected override Task OnBeforeClose()
    {
        (_cacheUnitId, LobbyActor) = (null, null); // the model goes back to the pool
        return base.OnBeforeClose();
    }

    /// <summary>The camera comes closer instead of the model growing: its outline is found by depth, in world units.</summary>
    private void Aim(Vector2 size)
    {
        var isWhole = Framing != ModelFraming.Bust;
        var halfHeight = size.Y * Framing switch { ModelFraming.Whole => 0.68f, ModelFraming.Cheering => 1f, _ => 0.4f };
        if (isWhole)
            halfHeight = Math.Max(halfHeight, size.X * 0.5f * Rect.Height / Rect.Width);
        var middle = isWhole ? halfHeight * (1f - (2f * FloorShare)) : size.Y * 0.79f;
        _renderCamera.OrthographicSize = halfHeight;
        _renderCamera.Transform.LocalPosition = CameraView.LookingAt(Vector3.UnitY * middle, Pitch, halfHeight).Position;
    }
}
