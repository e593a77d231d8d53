namespace View;

/// <summary>What a <see cref="RenderTextureView{TData}"/> shows.</summary>
public interface IRenderTextureViewData
{
    /// <summary>Moves the studio with the model in it, in world units.</summary>
    Vector3 StudioOffset { get; }

    /// <summary>The model, from the pool. The view gives it back.</summary>
    Task<GameObject?> GetRenderTarget();
}

/// <summary>A model of the world as a picture in the interface, taken in a studio of its own.</summary>
public abstract partial class RenderTextureView<TData> : View<TData> where TData : class, IRenderTextureViewData
{
    private CameraPicture? _renderTexture;
    private GameObject? _renderTarget;
    private Vector3? _originStudioPosition;
    private bool _keepsMemory;

    /// <summary>Shows it and takes a first picture, whose memory is slow to get. For a view that isn't seen yet.</summary>
    public async Task Rehearse(TData data)
    {
        _keepsMemory = true;
        await Show(data);
        _renderTexture?.Take(_renderCamera);
    }

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        if (!IsShown)
            _rawImgRenderTexture.Object.SetActive(false);
    }

    protected override async Task OnBeforeShow(TData arg)
    {
        ReturnModel();
        AllocRenderTexture();
        var show = BeginShow();
        var model = await arg.GetRenderTarget();
        if (HasEnded(show))
            Clear(model); // closed meanwhile
        else
            _renderTarget = model;
        _originStudioPosition ??= _goStudioRoot.Transform.LocalPosition;
    }

    protected override Task OnAfterShow(TData param)
    {
        _rawImgRenderTexture.Object.SetActive(true);
        if (_renderTarget.IsAlive())
        {
            _renderTarget.SetParent(_goModelRoot, keepWorldPlace: false);
            Utility.ResetLocalTransform(_renderTarget.Transform);
        }
        _goStudioRoot.Transform.LocalPosition = _originStudioPosition!.Value + param.StudioOffset;
        return Task.CompletedTask;
    }

    protected override Task OnBeforeHide()
    {
        _rawImgRenderTexture.Object.SetActive(false);
        return base.OnBeforeHide();
    }

    protected override Task OnBeforeClose()
    {
        ReleaseRenderTexture();
        return base.OnBeforeClose();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (!_keepsMemory)
            _renderTexture?.Rest(); // the lobby keeps all rooms that were visited
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        if (isDestroy)
            _renderTexture?.Dispose(); // gone with its scene, without a close
    }

    /// <summary>The camera sees as much of the world as the canvas shows over the view's width.</summary>
    protected void AllocRenderTexture()
    {
        LayoutPass.RebuildAround(Object);
        var width = _renderTextureWidth > 0 ? _renderTextureWidth : (int)Rect.Width;
        var height = _renderTextureHeight > 0 ? _renderTextureHeight : (int)Rect.Height;
        if (_renderTexture == null || (_renderTexture.Width, _renderTexture.Height) != (width, height))
        {
            _renderTexture?.Dispose();
            _renderTexture = CameraPicture.Make(width, height);
        }
        var scale = Object.GetInParents<Canvas>()?.Transform.LocalScale.X ?? Canvas.WorldUnits;
        _renderCamera.OrthographicSize = scale * Rect.Width * 0.5f;
        (_renderCamera.Target, _renderCamera.Enabled) = (_renderTexture, true);
        _rawImgRenderTexture.Texture = _renderTexture;
    }

    protected void ReleaseRenderTexture()
    {
        _renderTexture?.Dispose();
        _renderTexture = null;
        (_renderCamera.Target, _renderCamera.Enabled) = (null, false);
        _rawImgRenderTexture.Texture = null;
        _rawImgRenderTexture.Object.SetActive(false);
        ReturnModel();
    }

    protected void Clear(GameObject? model) => PoolService.PushToPool(model);

    private void ReturnModel()
    {
        Clear(_renderTarget);
        _renderTarget = null;
    }
}
