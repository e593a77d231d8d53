namespace PostEffect;

/// <summary>A borrowed picture. To dispose it is to give it back.</summary>
public interface IRenderTextureItem : IDisposable
{
    /// <summary>None once the pool was cleared.</summary>
    CameraPicture? RT { get; }
}

public sealed class RenderTextureItem(CameraPicture? picture, bool isSystemResource) : IRenderTextureItem
{
    /// <summary>Belongs to somebody else: the pool neither takes nor releases it.</summary>
    private readonly bool isSystemResource = isSystemResource;

    public CameraPicture? RT { get; private set; } = picture;

    public void Dispose()
    {
        if (!isSystemResource)
            RenderTexturePool.Instance.Free(this);
    }

    public void Release()
    {
        if (!isSystemResource)
            RT?.Dispose();
        RT = null;
    }
}

/// <summary>Lends pictures to draw into, by size, and lends them again.</summary>
public sealed class RenderTexturePool
{
    public static readonly RenderTexturePool Instance = new();

    private readonly Dictionary<(int Width, int Height), Stack<RenderTextureItem>> freeMap = [];
    private readonly HashSet<RenderTextureItem> allocSet = [];

    public int FreeCount => freeMap.Values.Sum(static stack => stack.Count);

    public int AllocCount => allocSet.Count;

    /// <summary>The one given back last, or a new one.</summary>
    public IRenderTextureItem Alloc(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        if (!freeMap.TryGetValue((width, height), out var stack) || !stack.TryPop(out var item))
            item = new RenderTextureItem(CameraPicture.Make(width, height), isSystemResource: false);
        allocSet.Add(item);
        return item;
    }

    /// <summary>Takes back what it has lent; ignores all else.</summary>
    public void Free(IRenderTextureItem? item)
    {
        if (item is not RenderTextureItem { RT: { } picture } own || !allocSet.Remove(own))
            return;
        if (!freeMap.TryGetValue((picture.Width, picture.Height), out var stack))
            freeMap[(picture.Width, picture.Height)] = stack = [];
        stack.Push(own);
    }

    /// <summary>Who still holds one is left without its picture.</summary>
    public void Clear()
    {
        foreach (var item in freeMap.Values.SelectMany(static stack => stack).Concat(allocSet))
            item.Release();
        freeMap.Clear();
        allocSet.Clear();
    }
}
