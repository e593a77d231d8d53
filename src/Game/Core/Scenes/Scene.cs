namespace Scene;

/// <summary>
/// Base of all scenes. A scene is a template with one such component; whoever changes to it names the class.
/// </summary>
public abstract class Scene<TSceneData> : GameSystemComponent, IScene where TSceneData : class, ISceneData
{
    private const float WorldCanvasScale = 0.007f;

    protected GameObject _uiRoot_1 = null!;
    protected GameObject _uiRoot_2 = null!;
    protected GameObject _uiRoot_3 = null!;
    protected GameObject _uiRoot_4 = null!;
    protected GameObject _uiWorldRoot_1 = null!;
    protected GameObject _popupRoot_1 = null!;
    protected GameObject _popupRoot_2 = null!;
    protected GameObject _popupRoot_3 = null!;
    protected GameObject _popupRoot_4 = null!;
    protected GameObject _systemRoot = null!;
    protected Canvas _uiRootCanvas = null!;
    protected Canvas? _uiWorldRootCanvas;
    protected Camera _mainCamera = null!;
    protected Camera? _uiCamera;

    private Routine? _coroutineBGM;
    private string[]? _bgmTableIds;

    public virtual GameObject UIRoot_1 => _uiRoot_1;

    public virtual GameObject UIRoot_2 => _uiRoot_2;

    public virtual GameObject UIRoot_3 => _uiRoot_3;

    public virtual GameObject UIRoot_4 => _uiRoot_4;

    public virtual GameObject UIWorldRoot_1 => _uiWorldRoot_1;

    public virtual GameObject PopupRoot_1 => _popupRoot_1;

    public virtual GameObject PopupRoot_2 => _popupRoot_2;

    public virtual GameObject PopupRoot_3 => _popupRoot_3;

    public virtual GameObject PopupRoot_4 => _popupRoot_4;

    public virtual GameObject SystemRoot => _systemRoot;

    public virtual Canvas UIRootCanvas => _uiRootCanvas;

    /// <summary>For views that stand in the world; most scenes do without and place them on the screen's canvas.</summary>
    public Canvas? UIWorldRootCanvas => _uiWorldRootCanvas;

    public virtual Camera MainCamera => _mainCamera;

    public virtual Camera UICamera => _uiCamera ?? _mainCamera;

    public virtual CancellationTokenSource? CTSOnExit { get; private set; }

    /// <summary>None when it was entered with data for another scene.</summary>
    public TSceneData? SceneData { get; private set; }

    public virtual async Task LoadScene(ISceneData? sceneData)
    {
        if (UIWorldRootCanvas != null)
            UIWorldRootCanvas.Transform.LocalScale = new Vector3(WorldCanvasScale);
        CTSOnExit = new CancellationTokenSource();
        SceneData = sceneData as TSceneData;
        SceneLoader.SceneUnloaded += HandleSceneUnloaded;
        await OnLoadScene(SceneData);
    }

    public virtual Task EnterScene() => OnEnterScene();

    public virtual async Task ExitScene()
    {
        await OnExitScene();
        CTSOnExit.CancelSafe();
    }

    public virtual void StopBGM()
    {
        _coroutineBGM?.Stop();
        _coroutineBGM = null;
        SoundPlayerManger.Instance.StopBGM();
    }

    /// <summary>Plays these names of the sound table in turn, again and again; without names the last list anew.</summary>
    public virtual void PlayBGM(params string[] bgmTableIds) => PlayBGM(0f, bgmTableIds);

    public void PlayBGM(float startDelay, params string[] bgmTableIds)
    {
        if (bgmTableIds.Length > 0)
            _bgmTableIds = bgmTableIds;
        if (_bgmTableIds == null)
        {
            Log.Error("BGM Table Ids is null");
            return;
        }
        StopBGM();
        _coroutineBGM = StartRoutine(CoPlayBGM(startDelay, [.. _bgmTableIds]));
    }

    public virtual string[]? GetPlayList() => _bgmTableIds;

    /// <summary>The places that every scene has, from the back to the front. Its own layout goes on from here.</summary>
    protected void BuildRoots()
    {
        _mainCamera = new GameObject(nameof(MainCamera), Object).Add<Camera>().Place(CameraView.Battle);
        var ui = new GameObject("UI", Object, isElement: true);
        _uiRootCanvas = ui.Add<Canvas>();
        _uiWorldRoot_1 = AddRoot(nameof(UIWorldRoot_1));
        _uiRoot_1 = AddRoot(nameof(UIRoot_1));
        _uiRoot_2 = AddRoot(nameof(UIRoot_2));
        _uiRoot_3 = AddRoot(nameof(UIRoot_3));
        _uiRoot_4 = AddRoot(nameof(UIRoot_4));
        _popupRoot_1 = AddRoot(nameof(PopupRoot_1));
        _popupRoot_2 = AddRoot(nameof(PopupRoot_2));
        _popupRoot_3 = AddRoot(nameof(PopupRoot_3));
        _popupRoot_4 = AddRoot(nameof(PopupRoot_4));
        _systemRoot = new GameObject(nameof(SystemRoot), Object);

        GameObject AddRoot(string name)
        {
            var root = new GameObject(name, ui, isElement: true);
            root.Rect.Stretch();
            return root;
        }
    }

    /// <summary>Prepares the scene, before it is the current one.</summary>
    protected abstract Task OnLoadScene(TSceneData? sceneData);

    /// <summary>The scene is current and the systems are ready. A change to the next scene may begin in here.</summary>
    protected abstract Task OnEnterScene();

    protected abstract Task OnExitScene();

    /// <summary>Some scene was unloaded; heard once.</summary>
    protected virtual void OnSceneUnloaded(string sceneName) { }

    private static IEnumerator<RoutineStep> CoPlayBGM(float startDelay, string[] bgmTableIds)
    {
        yield return RoutineStep.RealSeconds(startDelay);
        bool isHeard;
        do
        {
            isHeard = false;
            foreach (var id in bgmTableIds)
            {
                if (!TryPlayBGM(id))
                    continue;
                isHeard = true;
                yield return RoutineStep.NextFrame;
                yield return RoutineStep.Until(static () => !SoundPlayerManger.Instance.BGMSource.IsPlaying);
            }
        }
        while (isHeard); // where nothing can be played the list would go round for ever
    }

    private static bool TryPlayBGM(string id)
    {
        if (Table.Sounds.ItemMap.ContainsKey(id))
            return SoundPlayerManger.Instance.PlayBGM(id) != null;
        Log.Error($"There is no music '{id}'");
        return false;
    }

    private void HandleSceneUnloaded(string sceneName)
    {
        SceneLoader.SceneUnloaded -= HandleSceneUnloaded;
        OnSceneUnloaded(sceneName);
    }
}
