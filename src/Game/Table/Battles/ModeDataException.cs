namespace InGame;

/// <summary>A world, rift or stage file can't be played. The message names the file and the place in it.</summary>
public sealed class ModeDataException(Finding fault, Exception? cause = null) : Exception(fault.ToString(), cause)
{
    public Finding Fault => fault;
}
