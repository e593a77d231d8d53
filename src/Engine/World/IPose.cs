namespace Quarnel.Engine.World;

/// <summary>How a model stands right now: a moment of a clip, perhaps still blending over from another.</summary>
public interface IPose
{
    string Clip { get; }

    /// <summary>Seconds from the clip's start.</summary>
    float Time { get; }

    string? PreviousClip { get; }

    float PreviousTime { get; }

    /// <summary>0: still the previous clip; 1: only the present one.</summary>
    float Blend { get; }
}
