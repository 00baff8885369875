/*
 * Decides whether a blow lands and prepares how the rival takes it. CheckForHitFrame waits for the
 * hit moment of the current clip, tests distance and angle, and lets Strike ask the rival's
 * CollisionController and count the result for the fight analysis. Specials and their reactions do
 * not take this path. The three GetOpponenet methods read the attack's row here and, through
 * Prepare, write push and timing into the rival's own row, so they belong before the rival enters
 * that reaction.
 */
using System.Numerics;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>Blows: a moment in the clip, a distance and an angle decide.</content>
public sealed partial class AnimationController
{
    public float dist_between;
    public float angle_between;

    /// <summary>The rival's special meets a guard, which scales its damage.</summary>
    public bool bInSpecialBlock;

    public float specialBlockMulFac = 1;

    public bool bUnBlockableSpecial;

    /// <summary>
    /// While set, CheckForHitFrame returns at once, so a blow strikes once at most until this is
    /// cleared.
    /// </summary>
    bool _hasPassedHit;

    public bool IsInSpecialBlock => bInSpecialBlock;
    public float SpecialBlockMulFac => specialBlockMulFac;
    public bool IsSpecialUnblockable { get => bUnBlockableSpecial; set => bUnBlockableSpecial = value; }

    /// <summary>
    /// A negative factor becomes 0, so a guard can cancel damage but not turn it into healing.
    /// </summary>
    public void SetSpecialBlock(float factor) => (bInSpecialBlock, specialBlockMulFac) = (true, Math.Max(0, factor));
    public void ResetSpecialBlock() => (bInSpecialBlock, specialBlockMulFac) = (false, 1);

    public void CheckForHitFrame()
    {
        if (animState == null || _hasPassedHit || state.IsSpecial() || state.IsSpecialReaction() || animState.Time < Row.hitFrameTime)
            return;
        // Leaves the flag unset, so the hit moment can still be handled later in this state.
        if (state == UpperBlockReaction && opponentAnimController?.state.IsSpecial() == true)
            return;

        // Set before the tests: a blow that is out of range at its hit moment is spent and gets no
        // second try. The observer is told either way.
        _hasPassedHit = true;
        if (opponentCollisionController != null && IsOpponentInRange(state) && IsOpponentSufficientlyAligned())
            Strike(opponentCollisionController);
        observer?.OnHitFrame(this);
    }

    public bool IsOpponentInRange(eCharacterState attack)
    {
        dist_between = DistanceToOpponent();
        // Without a row for the attack this compares with null, which is false: out of range.
        return dist_between <= animInfoList[(int)attack]?.hitDist;
    }

    public bool IsOpponentSufficientlyAligned()
    {
        Vector3 forward = Node.Forward, way = opponent!.World - Node.World;
        float lengths = forward.LengthSquared() * way.LengthSquared();
        // Both lengths are squared, hence one root of their product. Forward (0,0,1) and way
        // (1,0,1) give 1 / √2, so 45 degrees. Robots on the same spot count as aligned. The clamp
        // keeps rounding from pushing the value past 1, where Acos gives NaN and the test would
        // fail.
        angle_between = lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forward, way) / MathF.Sqrt(lengths), -1, 1)));
        return angle_between < Globals.MaxAngleAllowed;
    }

    /// <summary>How the rival takes an attack; its row for that is told how long and how far.</summary>
    public eCharacterState GetOpponenetReactionState(eCharacterState attack)
    {
        AnimationInfo row = animInfoList[(int)attack]!;
        return opponentAnimController!.Prepare(row.opponentReactionState, row.pushBackDistance, row.opponentReactionStateAnimOver);
    }

    public eCharacterState GetOpponenetBlockReactionState(eCharacterState attack)
    {
        AnimationInfo row = animInfoList[(int)attack]!;
        return opponentAnimController!.Prepare(row.opponentBlockReactionState, row.blockReactionPushBackDistance, row.opponentBlockReactionStateAnimOver);
    }

    public eCharacterState GetOpponenetCounterBlockReactionState(eCharacterState attack)
    {
        AnimationInfo row = animInfoList[(int)attack]!;
        // Null leaves the ready time in the rival's row as it was; only the push is rewritten.
        return opponentAnimController!.Prepare(row.oppoentCounterBlockReactionState, row.blockReactionPushBackDistance, null);
    }

    /// <summary>The usual reaction to an attack.</summary>
    public eCharacterState GetReactionState(eCharacterState attack) =>
        attack.IsBlow() ? attack - (LP1 - LP1Reaction)
        : attack.IsSpecial() ? attack.SpecialReaction()
        : None;

    void Strike(CollisionController target)
    {
        FightAnalysisData analysis = FightAnalysisData.Instance;
        // Kept from before the collision, so the counts go by this attack even if the state
        // changes meanwhile.
        eCharacterState attack = state;
        bool landed = target.CollisionDetection();
        if (landed && !IsPlayers)
        {
            if (opponentAnimController!.state == UpperBlockReaction)
                analysis.SetTotalBlockedSuccessfully();
            analysis.SetTotalHitsTaken();
        }
        else if (IsPlayers && attack.IsLight())
        {
            if (landed)
                analysis.SetLightAttack();
            else
                analysis.SetMissOppUsingLightAttack();
        }
        else if (IsPlayers && attack.IsHeavy())
        {
            if (landed)
                analysis.SetHeavyAttack();
            else
                analysis.SetMissOppUsingHeavyAttack();
        }
    }

    eCharacterState Prepare(eCharacterState reaction, float push, int? framesBeforeEnd)
    {
        if (animInfoList[(int)reaction] is not { } row)
            return reaction;

        row.dashBackDistance = push;
        // Frames are counted back from the clip's end: 0 means ready only when the clip is over.
        if (framesBeforeEnd is { } frames)
            row.animOverFrameTime = ReadyTime(reaction, frames);
        return reaction;
    }

    float DistanceToOpponent() => opponent == null ? 0 : Vector3.Distance(Node.World, opponent.World);

    void FaceOpponent()
    {
        // Takes its own height for the target, so the robot turns without tilting.
        if (opponent != null)
            Node.LookAt(opponent.World with { Y = Node.World.Y });
    }
}
