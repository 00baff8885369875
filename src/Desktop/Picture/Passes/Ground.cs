using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the floor with its light, marks, puddles and shadows.</summary>
sealed class Ground : IDisposable
{
    const int MapWidth = 1536, MapHeight = 768;

    /// <summary>The part of the floor that the light map covers, in metres.</summary>
    static readonly Vector2 Extent = new(28, 14);

    /// <summary>An orthographic view from above.</summary>
    static readonly Matrix4x4 FromAbove = new(
        2 / Extent.X, 0, 0, 0,
        0, 0, 0, 0,
        0, -2 / Extent.Y, 0, 0,
        0, 0, 0, 1);

    static readonly Vector4[] Still = [new(1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, 1, 0)];
    static readonly Vector4[] HalfTurn = [new(-1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, -1, 0)];

    readonly Gpu _gpu;
    readonly Lighting _lighting;
    readonly GpuProgram _floor, _pool, _light;          // the floor, the floor under water, the light map
    readonly bool _isLow;
    readonly Target _map = new(MapWidth, MapHeight, PixelFormat.UncompressedR8G8B8A8, depth: false);
    (Arena, LightKey)? _mapped;                         // what the light map shows

    public Ground(Gpu gpu, Quality tier, Lighting lighting, Func<string, string, GpuProgram> program)
    {
        (_gpu, _lighting, _isLow) = (gpu, lighting, tier == Quality.Low);
        _light = program("solid.vs", _isLow ? "floor.fs" : "floorlight.fs");
        _floor = program("solid.vs", _isLow ? "litfloor.fs" : "floor.fs");
        _pool = _isLow ? _floor : program("solid.vs", "pool.fs");
    }

    /// <summary>Draws the light map (baked lighting), unless that is done. In low quality, it shows the whole floor in its light.</summary>
    public void DrawLight(in Frame frame)
    {
        Frame place = frame.InArena() with { Flashes = [] };
        if (_mapped == (place.Arena, place.Light))
            return;

        _mapped = (place.Arena, place.Light);
        _map.Begin();
        Begin(_light, place, FromAbove);
        if (!_isLow)
            Lighting.SendSteadyLamps(_light, place);
        Draw(_light, place);
    }

    /// <param name="texel">The size of a pixel.</param>
    /// <param name="mirror">The reflection; only in the best quality.</param>
    public void Draw(in Frame frame, Vector2 texel, uint? mirror)
    {
        GpuProgram p = frame.Surroundings.HasWater ? _pool : _floor;
        Begin(p, frame, frame.View.ViewProj);
        Lighting.SendFlashes(p, frame);
        Lighting.SendRestlessLamps(p, frame);
        SendContacts(p, frame.Fighters);
        p.Set("texel", texel);
        if (mirror is { } picture)
            p.Texture("mirror", 4, picture);
        p.Texture("lightMap", 6, _map.Color);
        p.Set("mapView", new Vector3(new Vector2(frame.Turn.M11, -frame.Turn.M11) / Extent, frame.Arena.Air.Left));
        Draw(p, frame);
    }

    public void Dispose() => _map.Dispose();

    void Begin(GpuProgram p, in Frame frame, Matrix4x4 viewProj)
    {
        Floor floor = frame.Arena.Floor;
        _lighting.Begin(p, frame, viewProj);
        p.Set("wet", MathF.Max(floor.Wet, frame.Light.Wet));
        p.Set("polish", floor.Polish);
        p.Set("pool", floor.Pool);
        p.Set("water", new Vector2(frame.Surroundings.Water, frame.Surroundings.Caustics));
        p.Set("markCount", floor.Marks);
        p.Set("marks", floor.MarkShapes);
        p.Set("markColors", floor.MarkColors);
    }

    void Draw(GpuProgram p, in Frame frame) => _gpu.Draw(p, [frame.Arena.Floor.Mesh], frame.Turn.M11 > 0 ? Still : HalfTurn);

    /// <summary>Sends the blob shadows under feet and hips: position on the floor, radius, strength.</summary>
    static void SendContacts(GpuProgram p, IReadOnlyList<Fighter> fighters)
    {
        const int MaxSpots = 12;                        // as in floor.fs: enough for four robots, when both teams tag
        Span<Vector4> spots = stackalloc Vector4[MaxSpots];
        int count = 0;
        foreach (Fighter f in fighters.Take(MaxSpots / 3))
        {
            for (int side = 0; side < 2; side++)
            {
                Vector3 foot = f.Joint(Rig.Foot(side));
                spots[count++] = new Vector4(foot.X, foot.Z, 0.34f, 0.9f * Math.Clamp(1.5f - foot.Y * 2, 0, 1));
            }
            Vector3 hips = f.Joint(Rig.Pelvis);
            spots[count++] = new Vector4(hips.X, hips.Z, 1, 0.45f);
        }
        p.Set("contactCount", count);
        p.Set("contacts", spots);
    }
}
