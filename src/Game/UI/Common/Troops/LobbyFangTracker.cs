namespace View;

/// <summary>The fang tracker, or the dog in the tracker's place.</summary>
[Template("lobby_FangTracker")]
public sealed class LobbyFangTracker : LobbyActor
{
    private GameObject _goFangTracker = null!;
    private GameObject _goCombatDog = null!;

    public void ShowFangTracker()
    {
        _goCombatDog.SetActive(false);
        _goFangTracker.SetActive(true);
    }

    public void ShowCombatDog()
    {
        _goCombatDog.SetActive(true);
        _goFangTracker.SetActive(false);
    }

    protected override void Build() => (_goFangTracker, _goCombatDog) = (Wear("fangtracker"), Wear("attackdog"));

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        ShowFangTracker(); // it may have gone back as the dog
    }
}
