namespace View;

/// <summary>The sprites that a view has loaded for what it shows now, to be given back together.</summary>
[CopiedAlong]
public sealed class ViewSprites
{
    private readonly List<string> _names = [];

    public void Load(Image into, string name)
    {
        into.SetSprite(name);
        _names.Add(name);
    }

    public void Release()
    {
        foreach (var name in _names)
            PoolService.DecreaseRefCnt(name);
        _names.Clear();
    }
}
