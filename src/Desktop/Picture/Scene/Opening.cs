using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>How a fight opens: past the rival's greeting, past that of the player's robot, and back to where the fight is seen from.</summary>
sealed class Opening
{
    /// <summary>Seconds from the first picture: until the player's robot greets, and until the camera is back.</summary>
    public const float Second = 1.25f;
    const float Turns = 0.45f, Leaves = 2.9f, Back = 3.9f;
    const float Corner = 0.85f;         // metres from the middle: there a robot waits for the bell

    float _time = Back;

    /// <summary>Whether the camera is still on its way to the fight.</summary>
    bool Runs => _time < Back;

    /// <param name="isWaiting">The bell has not rung.</param>
    public void Follow(bool isWaiting, float seconds) => _time = isWaiting || Runs ? _time + seconds : Back;

    /// <summary>Starts the opening of another fight.</summary>
    public void Begin() => _time = 0;

    public Viewpoint Film(Viewpoint fight, IReadOnlyList<Fighter> fighters)
    {
        if (!Runs || fighters is not [var one, var other] || one.Post.IsMirrored == other.Post.IsMirrored)
            return fight;

        (Fighter own, Fighter rival) = one.Post.IsMirrored ? (other, one) : (one, other);
        float tallest = MathF.Max(own.Robot.Crown, rival.Robot.Crown), broadest = MathF.Max(Span(own.Robot), Span(rival.Robot));
        Viewpoint greeting = Viewpoint.Mix(Greeting(rival.Post, tallest, broadest, _time), Greeting(own.Post, tallest, broadest, _time - Second), Part(Second - Turns / 2, Second + Turns / 2));
        return Viewpoint.Mix(greeting, fight, Part(Leaves, Back));
    }

    /// <summary>What the first picture will show, as long as nobody stands in the ring yet.</summary>
    public static Viewpoint First(Robot own, Robot rival) =>
        Greeting(Post.InLine(Corner, facesLeft: true), MathF.Max(own.Crown, rival.Crown), MathF.Max(Span(own), Span(rival)), time: 0);

    /// <summary>Looks at the robot from low in front of it, rising slowly, from so far that nobody beside it loses its head or an arm.</summary>
    /// <param name="tallest">Metres: the height of the taller of the two.</param>
    /// <param name="broadest">Metres from the spine to the hand of the one who reaches farther.</param>
    static Viewpoint Greeting(Post post, float tallest, float broadest, float time)
    {
        const float Beside = 0.8f;                      // metres: the count stands in the middle, not on the robot
        const float Ahead = 0.3f, Near = 3.8f, Low = 0.5f, Rises = 0.22f, Middle = 0.5f, Lens = 36;       // metres; metres a second; share of the tallest; degrees
        const float Usual = 0.9f, Farther = 2.4f;       // metres that the camera sees whole; metres that it goes back for each one more
        const float UsualHeight = 2.2f, Higher = 1.5f;  // the same for the height: feet belong to a greeting, too
        float near = Near + MathF.Max(MathF.Max(0, broadest - Usual) * Farther, (tallest - UsualHeight) * Higher);
        Vector3 towardsCamera = Vector3.UnitZ, place = post.Place + post.Forward * Beside;
        return new(
            place + post.Forward * Ahead + towardsCamera * near + Vector3.UnitY * (Low + Rises * time),
            place + Vector3.UnitY * (tallest * Middle),
            Lens);
    }

    static float Span(Robot robot) => robot.Offset[Rig.UpperArm(0)].X + robot.Arm;

    float Part(float from, float until) => Ease.InOut(Math.Clamp((_time - from) / (until - from), 0, 1));
}
