using System.Numerics;

namespace Clankdown.Art;

/// <summary>A place to fight in, as its recipe describes it. Made by ArenaReader.</summary>
public sealed class Arena
{
    public readonly List<Mesh> Behind = [];             // everything outside the ring
    public readonly List<Mesh> Water = [];              // outside the ring, too
    public readonly List<Mesh> Flanks = [];             // left and right of the ring; only a distant camera sees them
    public readonly List<Mesh> Front = [];              // close to the camera, in the corners of the screen
    public readonly List<MovingPart> Moving = [];
    public readonly List<LightKey> Keys = [];
    public readonly Dictionary<string, Viewpoint> Shots = [];          // how the place and its foreman are filmed
    public readonly Air Air = new();
    public readonly Floor Floor = new();
    public float Cheer;                                 // 0 the crowd watches, 1 it jumps, and parts that react move: for knock-downs and third specials
    public Vector2 Cell;                                // the cell of the sprite sheet that animated signs show
    public float Jolt;                                  // how hard something has just hit the floor, from 0 to 1: lamps flicker and swing
    public LightKey? Lit;                               // the current light, which also decides what objects are there
    readonly Matrix4x4[] _bones = new Matrix4x4[BonePalette.MaxBones];
    LightKey? _lamp;

    /// <summary>The time of the last call of Move, in seconds.</summary>
    public float Time { get; private set; }

    /// <summary>The bones of the moving parts, for the shader, at that time.</summary>
    public readonly Vector4[] Palette = new Vector4[BonePalette.MaxBones * 3];

    public IEnumerable<Mesh> Meshes => Behind.Concat(Water).Concat(Flanks).Concat(Front).Append(Floor.Mesh);

    /// <summary>The light at an hour of the day, or one of <see cref="LightHour"/>.</summary>
    public LightKey Light(float hour)
    {
        if (hour != LightHour.Lamp)
            return LightKey.At(hour, Keys);
        return _lamp ??= LightKey.At(hour, Keys).UnderLamp();
    }

    /// <summary>Moves parts and lamps to a point in time. Bone 0 is the ground; parents come before their children.</summary>
    public void Move(float time)
    {
        Time = time;
        _bones[0] = Matrix4x4.Identity;
        for (int i = 0; i < Moving.Count; i++)
            _bones[i + 1] = Moving[i].At(time, Cheer, Jolt, Cell, Lit?.Things ?? []) * _bones[Moving[i].Parent];
        for (int i = 0; i <= Moving.Count; i++)
            BonePalette.Write(Palette, i, _bones[i]);
        Air.Move(_bones, time, Jolt);
    }
}
