using Clankdown.Art;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The lightmap of an arena's floor (baked lighting). Drawing it takes longer than a whole frame, so it is drawn in strips.</summary>
sealed class FloorLight : IDisposable
{
    public const int Strips = 4;

    const int Width = 1536, StripHeight = 192;

    readonly Target _picture = new(Width, Strips * StripHeight, PixelFormat.UncompressedR8G8B8A8, depth: false);
    (GpuProgram?, Arena?, LightKey?, bool) _shown;
    int _drawn;                                         // strips

    public uint Color => _picture.Color;

    /// <summary>Starts to draw missing strips, this many at most; false if there are none.</summary>
    /// <param name="painter">The program that is about to draw it; it depends on the quality.</param>
    public bool Begin(GpuProgram painter, in Frame frame, int strips)
    {
        var wanted = (painter, frame.Arena, frame.Light, frame.Turn.M11 > 0);
        if (_shown != wanted)
            (_shown, _drawn) = (wanted, 0);
        int first = _drawn;
        _drawn = Math.Min(first + strips, Strips);
        if (_drawn == first)
            return false;

        _picture.Begin(clear: first == 0);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, first * StripHeight, Width, (_drawn - first) * StripHeight);
        return true;
    }

    public void End() => Rlgl.DisableScissorTest();

    public void Dispose() => _picture.Dispose();
}
