using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Shadow mapping, with two maps. That of the fighters in the key light is drawn in each frame. That of the arena in its own directional light
/// is drawn once, as walls do not move; low quality does without it. The shaders that read the maps soften the shadows.
/// </summary>
sealed class Shadows : IDisposable
{
    /// <summary>Half the size of the box round the ring that the first map covers: width, height, depth. Metres.</summary>
    static readonly Vector3 Ring = new(3.4f, 2.4f, 7);

    readonly Gpu _gpu;
    readonly GpuProgram _program;
    readonly Target _fighters;
    readonly Target? _place;
    (Arena?, LightKey?) _shown;                         // what the second map was drawn for

    public Shadows(Gpu gpu, Quality tier)
    {
        _gpu = gpu;
        _program = gpu.Program("solid.vs", "shadow.fs");
        int size = tier switch
        {
            Quality.Low => 512,
            Quality.Medium => 1024,
            _ => 2048,
        };
        _fighters = new Target(size, size, null, depth: true);
        if (tier != Quality.Low)
            _place = new Target(size, size, null, depth: true);
    }

    public void Draw(in Frame frame)
    {
        DrawPlace(frame);
        _program.Use();
        _fighters.Begin();
        _program.Set("viewProj", KeyView(frame));
        foreach (Fighter f in frame.Fighters)
            _gpu.Draw(_program, f, Detail.Bare);
    }

    /// <summary>Draws the arena's shadow map, unless that is done.</summary>
    void DrawPlace(in Frame frame)
    {
        if (_place == null || _shown == (frame.Arena, frame.Light))
            return;

        _program.Use();
        _place.Begin();
        Rlgl.DisableBackfaceCulling();
        _program.Set("viewProj", frame.Light.SceneView);
        _gpu.Draw(_program, frame.Arena.Behind, frame.Arena.Palette);
        Rlgl.EnableBackfaceCulling();
        _shown = (frame.Arena, frame.Light);
    }

    /// <summary>The view and projection of the main light.</summary>
    static Matrix4x4 KeyView(in Frame frame)
    {
        var middle = new Vector3(0, 1, 0);
        Matrix4x4 projection = new(
            1 / Ring.X, 0, 0, 0,
            0, 1 / Ring.Y, 0, 0,
            0, 0, -1 / Ring.Z, 0,
            0, 0, -8 / Ring.Z, 1);
        return Matrix4x4.CreateLookAt(frame.Turned(frame.Light.KeyDirection) * 8 + middle, middle, Vector3.UnitY) * projection;
    }

    public void Send(GpuProgram p, in Frame frame)
    {
        p.Texture("shadowMap", 3, _fighters.Depth);
        p.Set("lightViewProj", KeyView(frame));
        p.Set("shadowTexel", 1f / _fighters.Width);
        if (_place == null)
            return;

        p.Texture("sceneryShadow", 5, _place.Depth);
        p.Set("sceneView", frame.Turn * frame.Light.SceneView);         // a half turn is its own inverse
    }

    public void Dispose()
    {
        _fighters.Dispose();
        _place?.Dispose();
    }
}
