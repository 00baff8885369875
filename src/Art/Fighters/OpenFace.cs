using System.Numerics;

namespace Clankdown.Art;

/// <summary>Keeps a robot's arms from hiding its face from the camera of a special, because clips are written for slim arms.</summary>
sealed class OpenFace(Fighter me, Skeleton body)
{
    const float Face = 0.2f;            // radius in metres of what the camera has to see
    const float Thickest = 0.25f;       // metres: half the thickness of an arm without its shield
    const float Farthest = 0.45f;       // metres that a hand goes aside
    const float FastestTurn = 5;        // radians a second, round the shoulder

    readonly Vector3[] _gone = new Vector3[2];          // how far each hand is from its keyed place
    Vector3? _lens;                     // the position of the special's camera, in this fighter's own space, if it sees the face

    /// <summary>Finds the camera; called in each frame.</summary>
    public void Look()
    {
        const float Stands = 1;         // metres from the floor to the head; a robot that lies on the floor needs its arms
        Fighter films = me.Movement.Flight == null && me.Rival is { } rival ? rival : me;
        Matrix4x4 head = body[Rig.Head];
        bool hasStruck = films.Movement.Strikes is not [.., var last] || films.Frame >= last.Frame;
        bool isThrown = films != me && hasStruck;
        _lens = null;
        if (isThrown || head.M42 < Stands)
            return;
        if (films.Movement.Flight is not { } flight || !flight.Runs(films.Frame) || flight.AtHome(films.Frame) > 0)
            return;

        Vector3 lens = me.Post.ToOwn(films.Filmed(Viewpoint.Fight).Eye);
        if (Vector3.Dot(new(head.M31, head.M32, head.M33), lens - head.Translation) > 0)
            _lens = lens;
    }

    /// <summary>Moves an arm aside that hides the face.</summary>
    /// <param name="isFree">Whether its hand neither strikes nor holds anything.</param>
    public void Clear(int side, Arm arm, bool isFree, float dt)
    {
        const int Attempts = 4;
        Vector3 keyed = body.Joint(Rig.Hand(side)), wanted = default;
        Vector3? lens = isFree && !HasThingAt(keyed) ? _lens : null;
        for (int i = 0; i < Attempts && lens != null; i++)
        {
            wanted += WayOut(side, wanted, lens.Value);
            wanted *= MathF.Min(1, Farthest / MathF.Max(wanted.Length(), Farthest));
        }
        ref Vector3 gone = ref _gone[side];
        if (gone == default && wanted == default)
            return;

        wanted = body.Trunk.KeepOut(keyed + wanted, me.Robot.Palm[side]) - keyed;
        Vector3 step = wanted - gone;
        float fastest = FastestTurn * Vector3.Distance(keyed + gone, body.Joint(Rig.UpperArm(side)));
        gone += step * MathF.Min(1, fastest * dt / MathF.Max(step.Length(), 0.001f));
        arm.Push(keyed + gone);
    }

    /// <summary>Whether a hand holds one of the special's props.</summary>
    bool HasThingAt(Vector3 wrist)
    {
        const float Large = 0.5f, Holds = 0.2f;         // metres: half the size of a prop that no hand can hold; its distance from the wrist
        foreach (Prop thing in Props.InRing(me))
        {
            var (middle, half) = me.Robot.Box[thing.Bone];
            bool isLarge = MathF.Max(half.X, MathF.Max(half.Y, half.Z)) >= Large;
            if (isLarge || !Matrix4x4.Invert(body[thing.Bone], out Matrix4x4 toThing))
                continue;
            Vector3 off = Vector3.Abs(Vector3.Transform(wrist, toThing) - middle) - half;
            if (Vector3.Max(off, default).Length() < Holds)
                return true;
        }
        return false;
    }

    /// <summary>The way out of the line of sight for the part of the arm that hides most of the face.</summary>
    /// <param name="gone">How far the hand has been moved already; the elbow follows half of that.</param>
    Vector3 WayOut(int side, Vector3 gone, Vector3 lens)
    {
        int forearm = Rig.Forearm(side), hand = Rig.Hand(side);
        var (middle, half) = me.Robot.Box[Rig.Head];
        Vector3 face = Vector3.Transform(new(0, middle.Y, middle.Z + half.Z), body[Rig.Head]);
        Vector3 sight = Vector3.Normalize(face - lens);
        float far = Vector3.Distance(face, lens);

        Vector3 arm = me.Robot.Bulk[forearm].Half;
        float thick = MathF.Min(Thickest, MathF.Max(arm.X, arm.Z));
        Vector3 shoulder = body.Joint(Rig.UpperArm(side)), elbow = body.Joint(forearm) + gone / 2, wrist = body.Joint(hand) + gone;

        Vector3 way = default;
        float most = 0;
        Weigh((shoulder + elbow) / 2, thick);
        for (int i = 0; i <= 3; i++)
            Weigh(Vector3.Lerp(elbow, wrist, i / 3f), thick);
        Weigh(Vector3.Transform(new(0, -me.Robot.Fist[side], 0), body[hand]) + gone, me.Robot.Palm[side]);
        return way;

        void Weigh(Vector3 point, float thick)
        {
            const float Near = 0.1f;    // metres
            float deep = Vector3.Dot(point - lens, sight);
            if (deep < Near || deep > far)
                return;

            Vector3 aside = point - lens - sight * deep;
            float off = aside.Length(), hides = Face * deep / far + thick - off;
            if (hides > most)
            {
                most = hides;
                way = aside * (hides / MathF.Max(off, 0.001f));
            }
        }
    }
}
