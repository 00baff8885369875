using System.Numerics;

namespace Clankdown.Art;

/// <summary>What an emitter produces.</summary>
public enum Make { Shapes, Sparks, Arcs, Lines, Ribbon, Light, Shake, Blink, Flight }

/// <summary>How a particle faces the camera: as a billboard, or fixed in the scene.</summary>
public enum Stand
{
    Facing,                                             // the camera
    Along,                                              // the camera, turned into the direction of the blow
    Across,                                             // like a wall across the blow, seen at a slant
    Flat,                                               // on the floor
    Tumbling,
}

/// <summary>One line of a recipe, an emitter: particles of one kind, how they start, move and fade. Metres, seconds, degrees.</summary>
public sealed record Emitter(Make Make, QuadKind Kind)
{
    public int Count { get; init; } = 1;
    public float Wait { get; init; }                    // before the first piece
    public float Over { get; init; }                    // time in which all of them start
    public bool Steady { get; init; }                   // starts again until the effect is over
    public Curve Life { get; init; } = new(0.3f);

    // Start, counted along the blow, upwards and to its side
    public Vector3 At { get; init; }
    public Curve Around { get; init; } = new(0);        // radius of a ball in which it starts at a random point
    public Curve Circle { get; init; } = new(0);        // or of a level circle, from which it flies outwards
    public bool OnFloor { get; init; }
    public bool Held { get; init; }                     // stays with the bone
    public bool Homing { get; init; }                   // ends at the target

    public Curve Speed { get; init; } = new(0);
    public float Spread { get; init; } = 180;
    public Curve Up { get; init; } = new(0);
    public float Weight { get; init; }                  // how much of gravity acts on it
    public float Drag { get; init; }
    public float Bounce { get; init; } = 0.38f;
    public Curve Whirl { get; init; } = new(0);         // turns a second round the upright axis

    public Stand Stand { get; init; }
    public Curve Size { get; init; } = new(0.2f);       // half its width
    public Curve Long { get; init; } = new(1);          // shapes: height divided by width; sparks: seconds of their path that are visible; lines: metres, 0 ends at the rival
    public Curve Sag { get; init; } = new(0);           // lines: metres that a slack one bends forward, mostly near its start
    public Curve Turn { get; init; } = new(0);
    public Curve Spin { get; init; } = new(0);
    public float Behind { get; init; }                  // metres by which it is moved away from the camera, without changing its place on the screen

    public Vector3[] Colors { get; init; } = [];        // over the life of a piece
    public Curve Bright { get; init; } = new(1);
    public Curve Alpha { get; init; } = new(1);
    public Curve Worn { get; init; } = new(0);
    public float Solid { get; init; }
    public float Lit { get; init; }

    /// <summary>Seconds until the last particle is gone.</summary>
    public float End => Wait + Over + Life.Most;

    public Vector3 Color(float age)
    {
        float at = age * (Colors.Length - 1);
        int i = Math.Min((int)at, Colors.Length - 2);
        return i < 0 ? Colors[0] : Vector3.Lerp(Colors[i], Colors[i + 1], at - i);
    }
}
