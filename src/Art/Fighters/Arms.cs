using System.Numerics;

namespace Clankdown.Art;

/// <summary>Both arms. Their hands follow the clip, but stay in front of the rival, and hit it when they strike.</summary>
sealed class Arms(Skeleton body, Aim aim, PersonalSpace space, OpenFace face)
{
    const float Dents = 0.14f;          // metres that a fist may go into what it strikes

    readonly Arm[] _arms = [new(body, 0), new(body, 1)];

    public void Place(Posture pose, float dt)
    {
        Strike? punch = aim is { Share: > 0, Aimed: { With: not StrikeWith.Foot } blow } ? blow : null;
        int first = punch?.Side ?? 0, second = 1 - first;
        Vector3 along = default, wrist = Wrist(first);
        if (punch is { Both: true })                    // the other hand moves along on its own side
            along = ((aim.Mark - wrist) * aim.Share) with { X = 0 };
        if (punch != null)
        {
            Vector3 place = _arms[first].Punch(wrist, aim, dt);
            wrist = space.ShieldOutside(first, OnSkin(first, place), dt);
            aim.Stopped = wrist - place;
        }
        else
            wrist = space.ShieldOutside(first, _arms[first].GoAlong(wrist, aim.Aimed, default, dt), dt);
        Reach(first, wrist);
        wrist = _arms[second].GoAlong(Wrist(second), aim.Aimed, along, dt);
        if (punch != null)                              // the bodies are close, so the other hand has to stay out of both
            wrist = OnSkin(second, body.Trunk.KeepOut(wrist, body.Robot.Palm[second]));
        Reach(second, space.ShieldOutside(second, wrist, dt));
        face.Look();
        for (int side = 0; side < 2; side++)
        {
            bool strikes = punch != null && (punch.Both || punch.Side == side);
            bool isFree = !strikes && pose.Hand(side).OnFloor <= 0;
            face.Clear(side, _arms[side], isFree, dt);
        }

        Vector3 Wrist(int side) => space.Outside(side, _arms[side].Keyed(pose.Hand(side)));
        Vector3 OnSkin(int side, Vector3 wrist) => space.Outside(side, wrist, Dents * aim.Share);
        void Reach(int side, Vector3 wrist) => _arms[side].Reach(wrist, pose.Hand(side), pose.Turn(Rig.Hand(side)), dt);
    }
}
