using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the arena around the ring. What is behind the ring has half the resolution: that is cheaper, and its soft focus sets off the fighters.</summary>
sealed class Scenery : IDisposable
{
    static readonly Vector3[] FlankPoints =
    [
        .. from x in new[] { -Floor.Edge, Floor.Edge }
           from z in new[] { -Floor.Edge, 0, Floor.Edge }
           select new Vector3(x, 0, z),
    ];

    static readonly Vector4 Nobody = new(-9, -9, 1, 1);     // far outside the frame

    const float Half = 0.5f;                            // the resolution of what is behind the ring

    readonly Gpu _gpu;
    readonly Lighting _lighting;
    readonly GpuProgram _sky, _solid, _water, _corners, _backdrop;
    readonly Target? _darkened;
    readonly MirrorImage? _mirror;
    readonly Target _behind;
    readonly View _frontView;                           // the foreground does not move with the camera, so that it never hides a robot

    public Scenery(Gpu gpu, Quality tier, Lighting lighting, Func<string, string, GpuProgram> program, Func<float, bool, Target> target, float aspect)
    {
        (_gpu, _lighting) = (gpu, lighting);
        _frontView = Viewpoint.Fight.View(aspect);
        _sky = program("backdrop.vs", "sky.fs");
        _solid = program("solid.vs", "scenery.fs");
        _water = program("solid.vs", "water.fs");
        _corners = program("screen.vs", "corners.fs");
        _backdrop = program("backdrop.vs", "backdrop.fs");
        _behind = target(Half, true);
        if (tier == Quality.High)
            (_darkened, _mirror) = (target(Half, false), new MirrorImage(gpu, program("screen.vs", "blur.fs"), PixelFormat.UncompressedR16G16B16A16));
    }

    /// <summary>The image of the arena behind the ring, and its depth.</summary>
    public uint Behind => (_darkened ?? _behind).Color;
    public uint BehindDepth => _behind.Depth;

    /// <summary>The reflection in the wet floor; only in the best quality.</summary>
    public uint? Mirror => _mirror?.Color;

    public void DrawMirror(in Frame frame)
    {
        if (_mirror == null || frame.Surroundings.Mirror is not { } wanted)
        {
            _mirror?.Dispose();                         // otherwise the floor would go on showing the last reflection
            return;
        }

        Frame place = frame.InArena();
        float surface = frame.Surroundings.Water;
        _mirror.Begin(wanted.RenderTextureSize);
        _lighting.Begin(_solid, frame, MirrorImage.See(frame.View.ViewProj, surface, wanted.clipPlaneOffset));
        foreach (Fighter f in frame.Fighters)
            _gpu.Draw(_solid, f, Detail.Bare, mirrored: true);
        Gpu.Mirror(true);
        Draw(_solid, place.Arena.Behind, place, MirrorImage.See(place.View.ViewProj, surface, wanted.clipPlaneOffset));
        Gpu.Mirror(false);
        DrawSky(place, mirrored: true);
        if (wanted.BlurReflection)
            _mirror.Blur();
    }

    public void DrawBehind(in Frame frame)
    {
        Frame place = frame.InArena();
        _behind.Begin();
        Draw(_solid, place.Arena.Behind, place, place.View.ViewProj);
        Draw(_water, place.Arena.Water, place, place.View.ViewProj);
        DrawSky(place, mirrored: false);                // last, as it is only drawn where nothing hides it
        if (_darkened == null)
            return;

        Rlgl.DisableDepthTest();
        _darkened.Begin(clear: false);
        _corners.Use();
        _corners.Texture("source", 1, _behind.Color);
        _corners.Texture("depth", 2, _behind.Depth);
        _corners.Set("texel", _behind.Texel);
        _corners.Set("hazeRange", frame.Light.HazeRange);
        _gpu.DrawScreen();
        Rlgl.EnableDepthTest();
    }

    /// <summary>Fills the rest of the frame with the image of the arena behind the ring.</summary>
    public void DrawBackdrop(in Frame frame)
    {
        const float Level = 0.08f, Up = 0.2f;           // sines of the camera's angle: looking level, and looking up
        _backdrop.Use();
        _backdrop.Texture("source", 1, Behind);
        _backdrop.Set("texel", _behind.Texel);
        _backdrop.Set("bodies", BodiesIn(frame));
        _backdrop.Set("level", 1 - Math.Clamp((frame.View.Forward.Y - Level) / (Up - Level), 0, 1));
        _gpu.DrawScreen();
    }

    /// <summary>Where the fighters are in the frame, and their size, as backdrop.fs expects it.</summary>
    static Vector4[] BodiesIn(in Frame frame)
    {
        const float Wide = 1.5f;                        // metres around the middle of a body
        Vector4[] bodies = [Nobody, Nobody];            // the shader always reads two
        foreach (var (i, fighter) in frame.Fighters.Take(bodies.Length).Index())
        {
            Vector3 middle = fighter.Joint(Rig.Belly);
            Vector3 corner = middle + (frame.View.Right + frame.View.Up) * Wide;
            Vector2 at = frame.View.OnScreen(middle), size = frame.View.OnScreen(corner) - at;
            bodies[i] = new(at, 1 / MathF.Max(size.X, 0.01f), 1 / MathF.Max(size.Y, 0.01f));
        }
        return bodies;
    }

    /// <summary>Draws what is beside the ring and in the corners of the frame, in full resolution.</summary>
    public void DrawAround(in Frame frame)
    {
        if (frame.Fighters.Any(fighter => fighter.HasBackdrop))
            return;

        Frame place = frame.InArena();
        if (FlankPoints.Any(place.View.Shows))
            Draw(_solid, place.Arena.Flanks, place, place.View.ViewProj);
        Draw(_solid, place.Arena.Front, place, _frontView.ViewProj);
        if (frame.Fighters.Count == 0)                  // a foreman is speaking: its face is part of the arena, and should be sharp
            Draw(_solid, place.Arena.Behind, place, place.View.ViewProj);
    }

    void Draw(GpuProgram p, List<Mesh> meshes, in Frame place, Matrix4x4 viewProj)
    {
        if (meshes.Count == 0)
            return;

        _lighting.Begin(p, place, viewProj);
        _gpu.Draw(p, meshes, place.Arena.Palette);
    }

    void DrawSky(in Frame place, bool mirrored)
    {
        _lighting.Begin(_sky, place, Matrix4x4.Identity);
        _sky.Set("forward", place.View.Forward);
        _sky.Set("right", place.View.Right * place.View.Reach.X);
        _sky.Set("up", place.View.Up * place.View.Reach.Y);
        _sky.Set("mirror", mirrored ? -1f : 1f);
        _gpu.DrawScreen();
    }

    public void Dispose()
    {
        foreach (IDisposable? used in new IDisposable?[] { _behind, _darkened, _mirror })
            used?.Dispose();
    }
}
