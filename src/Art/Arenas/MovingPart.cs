using System.Numerics;

namespace Clankdown.Art;

/// <summary>A moving part of an arena. It is one bone of the arena's mesh, so moving things cost no extra draw calls.</summary>
public sealed class MovingPart
{
    const float Cheering = 0.1f;        // from this value on the crowd counts as loud
    const float SameCell = 0.01f;       // cells are whole numbers

    public readonly int Parent;
    readonly Matrix4x4 _place;
    readonly Vector3 _spin;
    readonly Rhythm _swing, _glide, _pass, _stamp, _blink;
    readonly Vector3 _reactShift, _reactTurn;
    internal readonly string Only;
    readonly Vector2? _cell;

    public MovingPart(int parent, Matrix4x4 place, Line line)
    {
        Parent = parent;
        _place = place;
        _spin = line.Vector("spin");                                                // degrees a second
        _swing = Rhythm.Read(line, "swing");                                        // degrees, to and fro
        _glide = Rhythm.Read(line, "glide");                                        // metres, to and fro
        _pass = Rhythm.Read(line, "pass");                                          // metres, one way and again from the start
        _stamp = Rhythm.Read(line, "stamp");                                        // metres, like a hammer
        if (line.Has("blink"))                                                      // blink period share [start]: there for a share of the time
            _blink = new Rhythm(new Vector3(line.Number(1, "blink")), line.Number(0, "blink"), line.Length("blink") > 2 ? line.Number(2, "blink") : 0);
        else
            _blink = new Rhythm(Vector3.One, 1, 0);
        _reactShift = line.Vector("react");                                         // react x y z [x y z]: metres and degrees while the crowd cheers
        if (line.Length("react") > 3)
            _reactTurn = line.Vector("react", 3);
        Only = line.Has("only") ? line.Word(0, "only") : "";                        // only loud|calm|NAME: there while the crowd cheers, while it does not, in a light with this thing
        if (line.Has("cell"))                                                       // cell x y: there while the arena's signs show this cell of their sheet
            _cell = new(line.Number(0, "cell"), line.Number(1, "cell"));
    }

    /// <summary>The part's transform at a moment, in its parent's space. "cheer" and "jolt" go from 0 to 1.</summary>
    public Matrix4x4 At(float time, float cheer, float jolt, Vector2 cell, IReadOnlyList<string> things)
    {
        const float Swings = 1.5f;                      // how much farther it swings when something hits the floor
        Vector3 turn = Vector3.DegreesToRadians(_spin * time + _swing.Wave(time) * (1 + Swings * jolt) + _reactTurn * cheer);
        Vector3 shift = _glide.Wave(time) + _pass.By * _pass.Phase(time) + _stamp.By * Hammer(_stamp.Phase(time)) + _reactShift * cheer;
        bool isInCell = _cell is not { } own || Vector2.DistanceSquared(own, cell) <= SameCell;
        bool isThere = isInCell && _blink.Phase(time) <= _blink.By.X && IsMeant(cheer, things);
        return Matrix4x4.CreateScale(isThere ? 1 : 0)
            * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z)
            * Matrix4x4.CreateTranslation(shift)
            * _place;
    }

    bool IsMeant(float cheer, IReadOnlyList<string> things) => Only switch
    {
        "" => true,
        "loud" => cheer >= Cheering,
        "calm" => cheer < Cheering,
        _ => things.Contains(Only),
    };

    /// <summary>Drops fast, rests, is pulled up slowly.</summary>
    static float Hammer(float t) => t switch
    {
        < 0.08f => t / 0.08f,
        < 0.3f => 1,
        < 0.8f => 1 - (t - 0.3f) * 2,
        _ => 0,
    };
}
