using System.Numerics;
using Clankdown.Art;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the place round the ring. Everything behind the ring has half the resolution: that is cheaper, and the soft focus sets off the fighters.</summary>
sealed class Scenery : IDisposable
{
    static readonly Vector3[] FlankPoints =
    [
        .. from x in new[] { -Floor.Edge, Floor.Edge }
           from z in new[] { -Floor.Edge, 0, Floor.Edge }
           select new Vector3(x, 0, z),
    ];

    static readonly Vector4 Nobody = new(-9, -9, 1, 1);     // far outside the picture

    const float Half = 0.5f;
    const float Middle = 0.5f;                          // of all that belongs to the place
    const float Moved = 0.03f;                          // share of the picture: a camera that has moved farther needs a new one
    static readonly Vector3 DistantLeft = new(-5, 2, -14), DistantRight = new(5, 2, -14);

    readonly Gpu _gpu;
    readonly Lighting _lighting;
    readonly GpuProgram _sky, _solid, _water, _corners, _backdrop;
    readonly Target? _darkened;
    readonly MirrorImage? _mirror;
    Target _behind;
    View _behindView;
    (Arena?, LightKey?) _seen;                          // whose picture lies behind
    Target? _next;                                      // the processor draws: the place comes by halves, so that all pictures take the same time
    View _nextView;
    bool _isHalfDone;
    readonly View _frontView;                           // the foreground is always seen from the same place: it never hides a robot

    public Scenery(Gpu gpu, Quality tier, Lighting lighting, Func<string, string, GpuProgram> program, Func<float, bool, Target> target, float aspect, bool byHalves)
    {
        (_gpu, _lighting) = (gpu, lighting);
        _frontView = Viewpoint.Fight.View(aspect);
        _sky = program("backdrop.vs", "sky.fs");            // no skybox: it is computed
        _solid = program("solid.vs", "scenery.fs");
        _water = program("solid.vs", "water.fs");
        _corners = program("screen.vs", "corners.fs");
        _backdrop = byHalves && tier != Quality.High ? gpu.Program("backdrop.vs", "backdrop.fs", Renderer.Defines(Quality.Low)) : program("backdrop.vs", "backdrop.fs");
        _behind = target(Half, true);
        if (byHalves)
            _next = target(Half, true);
        if (tier == Quality.High)
            (_darkened, _mirror) = (target(Half, false), new MirrorImage(gpu, program("screen.vs", "blur.fs"), PixelFormat.UncompressedR16G16B16A16));
    }

    /// <summary>The place behind the ring, and its depth.</summary>
    public uint Behind => (_darkened ?? _behind).Color;
    public uint BehindDepth => _behind.Depth;

    /// <summary>The reflection in the wet floor; only in the best quality.</summary>
    public uint? Mirror => _mirror?.Color;

    public void DrawMirror(in Frame frame)
    {
        if (_mirror == null || frame.Surroundings.Mirror is not { } wanted)
        {
            _mirror?.Dispose();                         // nor does the floor show what was there before
            return;
        }

        Frame place = frame.InArena();
        float surface = frame.Surroundings.Water + wanted.m_vOffset.Y;
        _mirror.Begin(_next == null ? wanted.RenderTextureSize : wanted.RenderTextureSize / 2);      // waves and ripples hide how few pixels the processor draws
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

    /// <summary>Whether its last picture can be reused, as it was taken from about the same position.</summary>
    public bool Has(in Frame place) => _seen == (place.Arena, place.Light) && IsNear(WindowFrom(place.View));

    public void DrawBehind(in Frame frame)
    {
        Frame place = frame.InArena();
        if (_next == null || !Has(place))
        {
            (_seen, _behindView, _isHalfDone) = ((place.Arena, place.Light), place.View, false);
            _behind.Begin();
            DrawPart(place, 0, 1);
        }
        else if (!_isHalfDone)
        {
            BeginNext(frame);
            return;                                     // the last picture stays, with its corners
        }
        else
        {
            _next.Begin(clear: false);
            DrawPart(place with { View = _nextView }, Middle, 1);
            (_behind, _next, _behindView, _isHalfDone) = (_next, _behind, _nextView, false);
        }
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

    /// <summary>Draws the first half of the place's next picture, if that is missing; <see cref="DrawBehind"/> then completes it.</summary>
    public void BeginNext(in Frame frame)
    {
        if (_next == null || _isHalfDone)
            return;

        Frame place = frame.InArena();
        (_nextView, _isHalfDone) = (place.View, true);
        _next.Begin();
        DrawPart(place, 0, Middle);
    }

    /// <summary>The sky is drawn last, and only where nothing hides it.</summary>
    void DrawPart(in Frame place, float from, float to)
    {
        Draw(_solid, place.Arena.Behind, place, place.View.ViewProj, from, to);
        if (to < 1)
            return;

        Draw(_water, place.Arena.Water, place, place.View.ViewProj);
        DrawSky(place, mirrored: false);
    }

    /// <summary>Fills the rest with the place behind the ring.</summary>
    public void DrawBackdrop(in Frame frame)
    {
        const float Level = 0.08f, Up = 0.2f;           // how far a camera looks up, as the sine of its angle
        _backdrop.Use();
        _backdrop.Texture("source", 1, Behind);
        _backdrop.Set("texel", _behind.Texel);
        _backdrop.Set("window", WindowFrom(frame.InArena().View));
        _backdrop.Set("bodies", BodiesIn(frame));
        _backdrop.Set("dimmed", frame.Dimmed);
        _backdrop.Set("level", 1 - Math.Clamp((frame.View.Forward.Y - Level) / (Up - Level), 0, 1));
        _gpu.DrawScreen();
    }

    /// <summary>The fighters' bodies, in the form that backdrop.fs expects.</summary>
    static Vector4[] BodiesIn(in Frame frame)
    {
        const float Wide = 1.5f;                        // metres round the middle
        Vector4[] bodies = [Nobody, Nobody];            // else the whole place would pale behind a winner
        foreach (var (i, fighter) in frame.Fighters.Take(bodies.Length).Index())
        {
            Vector3 middle = fighter.Joint(Rig.Belly);
            Vector2 at = frame.View.OnScreen(middle), size = frame.View.OnScreen(middle + (frame.View.Right + frame.View.Up) * Wide) - at;
            bodies[i] = new(at, 1 / MathF.Max(size.X, 0.01f), 1 / MathF.Max(size.Y, 0.01f));
        }
        return bodies;
    }

    static bool IsNear(Vector4 window) => MathF.Max(MathF.Abs(window.X - 1), MathF.Max(MathF.Abs(window.Z), MathF.Abs(window.W))) < Moved;

    /// <summary>Which part of the last picture of the place the camera sees now (reprojection), by how far two distant points have moved in it: scale, then shift.</summary>
    Vector4 WindowFrom(View now)
    {
        Vector2 a = now.OnScreen(DistantLeft), b = now.OnScreen(DistantRight), a0 = _behindView.OnScreen(DistantLeft), b0 = _behindView.OnScreen(DistantRight);
        float scale = (b0.X - a0.X) / (b.X - a.X);
        Vector2 shift = a0 - a * scale;
        return new(scale, scale, shift.X, shift.Y);
    }

    /// <summary>What is beside the ring and in the corners of the picture, in full resolution.</summary>
    public void DrawAround(in Frame frame)
    {
        if (frame.Fighters.Any(fighter => fighter.HasBackdrop))
            return;

        Frame place = frame.InArena();
        if (FlankPoints.Any(place.View.Shows))
            Draw(_solid, place.Arena.Flanks, place, place.View.ViewProj);
        Draw(_solid, place.Arena.Front, place, _frontView.ViewProj);
        if (frame.Fighters.Count == 0)                  // a foreman speaks: its face is part of the place, and now in focus
            Draw(_solid, place.Arena.Behind, place, place.View.ViewProj);
    }

    void Draw(GpuProgram p, List<Mesh> meshes, in Frame place, Matrix4x4 viewProj, float from = 0, float to = 1)
    {
        if (meshes.Count == 0)
            return;

        _lighting.Begin(p, place, viewProj);
        _gpu.Draw(p, meshes, place.Arena.Palette, from, to);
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
        foreach (IDisposable? used in new IDisposable?[] { _behind, _next, _darkened, _mirror })
            used?.Dispose();
    }
}
