using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the floor with its light, marks, puddles and shadows.</summary>
sealed class Ground : IDisposable
{
    static readonly Vector4[] Still = [new(1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, 1, 0)];
    static readonly Vector4[] HalfTurn = [new(-1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, -1, 0)];

    readonly Gpu _gpu;
    readonly Lighting _lighting;
    readonly Shadows _shadows;
    readonly GpuProgram _floor, _pool, _light;          // the floor, the floor under water, the floor's light map
    readonly LitFloor? _lit;

    public Ground(Gpu gpu, Quality tier, Lighting lighting, Shadows shadows, Func<string, string, GpuProgram> program)
    {
        (_gpu, _lighting, _shadows) = (gpu, lighting, shadows);
        (_floor, _pool) = (program("solid.vs", "floor.fs"), program("solid.vs", "pool.fs"));
        _light = tier == Quality.Low ? _floor : program("solid.vs", "floorlight.fs");
        if (tier == Quality.Low)
            _lit = new LitFloor(gpu, shadows, program);
    }

    /// <summary>Updates the cached parts of the floor: its light map and, in low quality, its shadows.</summary>
    public void Prepare(in Frame frame)
    {
        PrepareLight(frame, FloorLight.Strips);
        _lit?.DrawShadows(frame);
    }

    /// <summary>Draws up to this many strips of the light map; false if none were missing.</summary>
    public bool PrepareLight(in Frame frame, int strips)
    {
        Frame seen = _lit == null ? frame.InArena() : frame;
        _shadows.DrawPlace(seen);
        if (!_gpu.FloorLight.Begin(_light, seen, strips))
            return false;

        Draw(_light, seen with { Flashes = [] }, LitFloor.FromAbove);
        _gpu.FloorLight.End();
        return true;
    }

    /// <param name="texel">The size of a pixel.</param>
    /// <param name="mirror">The reflection; only in the best quality.</param>
    public void Draw(in Frame frame, Vector2 texel, uint? mirror)
    {
        GpuProgram p = _lit?.Program ?? FloorOf(frame);
        p.Use();
        SendContacts(p, frame.Fighters);
        p.Set("texel", texel);
        if (mirror is { } picture)
            p.Texture("mirror", 4, picture);
        Draw(p, frame, frame.View.ViewProj);
    }

    public void Dispose() => _lit?.Dispose();

    GpuProgram FloorOf(in Frame frame) => frame.Surroundings.HasWater ? _pool : _floor;

    void Draw(GpuProgram p, in Frame frame, Matrix4x4 viewProj)
    {
        Floor floor = frame.Arena.Floor;
        _lighting.Begin(p, frame, viewProj);
        Lighting.SendFlashes(p, frame);
        _lit?.Send(p);
        if (_lit == null)
            SendLightMap(p, frame);
        p.Set("wet", MathF.Max(floor.Wet, frame.Light.Wet));
        p.Set("polish", floor.Polish);
        p.Set("pool", floor.Pool);
        p.Set("water", new Vector2(frame.Surroundings.Water, frame.Surroundings.Caustics));
        p.Set("markCount", floor.Marks);
        p.Set("marks", floor.MarkShapes);
        p.Set("markColors", floor.MarkColors);
        _gpu.Draw(p, [floor.Mesh], frame.Turn.M11 > 0 ? Still : HalfTurn);
    }

    void SendLightMap(GpuProgram p, in Frame frame)
    {
        if (p == _light)
        {
            Lighting.SendSteadyLamps(p, frame);
            return;
        }
        Lighting.SendRestlessLamps(p, frame);
        Vector2 shares = new Vector2(frame.Turn.M11, -frame.Turn.M11) / LitFloor.Extent;
        p.Texture("lightMap", 6, _gpu.FloorLight.Color);
        p.Set("mapView", new Vector3(shares, frame.Arena.Air.Left));
    }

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
