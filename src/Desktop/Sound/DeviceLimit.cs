using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Quarnel.Engine.Sound;
using Raylib_cs;

namespace Quarnel.Desktop.Sound;

/// <summary>Has the device send everything through a <see cref="Limiter"/>, on its own thread.</summary>
internal static unsafe class DeviceLimit
{
    private static Limiter _limiter = new();

    public static void Attach()
    {
        _limiter = new Limiter(); // the last one still holds back what is long past
        Raylib.AttachAudioMixedProcessor(&Limit);
    }

    public static void Detach() => Raylib.DetachAudioMixedProcessor(&Limit);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Limit(void* samples, uint frames) => _limiter.Run(new Span<float>(samples, (int)frames * Limiter.Channels));
}
