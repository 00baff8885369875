using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The follow camera of a fight: orbits the two robots in the ring on springs (camera smoothing) and looks at a point between them. Nothing can come between,
/// so there is no camera collision.
/// Its distances and angles stand in content/scenes/parts/arena.xml; those here are for a scene that names none.
/// </summary>
public sealed class GameCamera : Component
{
    const string ObjectName = "Game Camera";
    const float LongestStep = 1;
    const float Rest = 0.00001f;
    const float RoomyShape = 1.55f;

    /// <summary>The two in the ring.</summary>
    public Node? Robot1, Robot2;

    public Vector3 LookAtPoint;

    /// <summary>How fast the camera moves, and its <see cref="LookAtPoint"/>.</summary>
    public Vector3 vel, offVel;

    /// <summary>Angle round the robots at which the camera stands, measured from the line between them.</summary>
    public float Theta_Deg { get; set; } = 90;

    /// <summary>How far it looks down (pitch).</summary>
    public float Phi_Deg { get; set; } = 45;

    /// <summary>The point between the robots that it looks at: 0 is the player's, 1 the rival's.</summary>
    public float distFactor { get; set; } = 0.5f;

    public float yOffset { get; set; } = 1;
    public float Rigidity { get; set; } = 100;
    public float Damping { get; set; } = 0.7f;

    // the farther apart the robots are (d), the farther away the camera stands (r)
    public float dMin { get; set; } = 1;
    public float dMax { get; set; } = 9;
    public float rMin { get; set; } = 4;
    public float rMax { get; set; } = 10;

    public float OffsetRigidity { get; set; } = 300;
    public float OffsetDamping { get; set; } = 0.2f;
    public float MaxCamSpeed { get; set; } = 1;
    public float MaxOffsetSpeed { get; set; } = 1;

    /// <summary>The arena's camera; null outside a fight.</summary>
    public static GameCamera? InScene => Node.Named(ObjectName)?.Get<GameCamera>();

    /// <summary>How often the view has jumped (cuts): the picture then starts anew.</summary>
    public int Cuts { get; private set; }

    /// <summary>Jumps to where the springs would lead it.</summary>
    public void Snap()
    {
        if (Robot1 == null || Robot2 == null)
            return;

        Cuts++;
        LookAtPoint = Target(Robot1.World, Robot2.World);
        Node.World = Place(Robot1.World, Robot2.World);
        Node.LookAt(LookAtPoint);
    }

    protected override void OnCreate() => Snap();

    protected override void OnStep()
    {
        if (Robot1 is not { Alive: true } || Robot2 is not { Alive: true })
            return;

        float seconds = Math.Min(Clock.Game.Step, LongestStep);
        Vector3 toTarget = Target(Robot1.World, Robot2.World) - LookAtPoint;
        offVel = Limited(toTarget * OffsetRigidity * seconds + offVel * (1 - OffsetDamping) * seconds, MaxOffsetSpeed);
        LookAtPoint += offVel * seconds;
        Vector3 toPlace = Place(Robot1.World, Robot2.World) - Node.World;
        vel = Limited(toPlace * Rigidity * seconds + vel * (1 - Damping) * seconds, MaxCamSpeed);
        Node.World += vel * seconds;
        Node.LookAt(LookAtPoint);
    }

    /// <summary>In a narrow window the camera stands farther away, so that fallen robots stay in the frame.</summary>
    static float Narrowness => Math.Max(RoomyShape * Screen.Size.Y / Screen.Size.X, 1);

    Vector3 Target(Vector3 first, Vector3 second) => first + (second - first) * distFactor + Vector3.UnitY * yOffset;

    Vector3 Place(Vector3 first, Vector3 second)
    {
        Vector3 way = second - first;
        float radius = Radius(way.Length()) * Narrowness;
        float yaw = float.DegreesToRadians(Theta_Deg) + MathF.Atan2(way.Z, way.X);
        float pitch = float.DegreesToRadians(Phi_Deg);
        float flat = radius * MathF.Cos(pitch);
        return LookAtPoint + new Vector3(flat * MathF.Cos(yaw), radius * MathF.Sin(pitch), flat * MathF.Sin(yaw));
    }

    float Radius(float distance) => float.Lerp(rMin, rMax, Math.Clamp((distance - dMin) / (dMax - dMin), 0, 1));

    static Vector3 Limited(Vector3 speed, float most)
    {
        float length = speed.Length();
        if (length <= Rest)
            return Vector3.Zero;

        return length > most ? speed * (most / length) : speed;
    }
}
