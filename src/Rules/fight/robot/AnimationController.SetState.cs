using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The only way into a state. The order of its steps is part of the rules.</content>
public sealed partial class AnimationController
{
    const float GuardBlend = 0.2f;
    const float ResumedGuard = 0.8f;
    const float FinisherAhead = 0.08f;      // skips a part of the wind-up, so that it lands before the rival can guard again

    /// <summary>Changes the state, unless that is refused. The clip is cross-faded over some seconds.</summary>
    public bool SetState(eCharacterState newState, float fade)
    {
        if (!MayEnter(newState))
            return false;

        if (newState.IsGetUp() && !IsAlive)
            Fight.Skills.TellKnockOut(this);        // a skill may save it

        eCharacterState next = KnockOut.InsteadOf(newState);
        if (next != newState)
            KnockOut.Retire(next);
        bool isOutAlready = next == state && next.IsGetOut();       // sent out by the tag
        if (!isOutAlready)
            Enter(next, fade);
        return true;
    }

    internal bool MayEnter(eCharacterState next)
    {
        if (next == None)
            return false;

        if (state == Win)
        {
            Log.Error("i am in the win screen ");
            Log.Info($"{Card.m_strRobotName} has won, so {next} is refused.");
            return false;
        }
        if (animInfoList[(int)next] == null)
        {
            Log.Error($"{Node.Name} has no frame data for {next}");
            return false;
        }
        bool isRunning = next == state && (IsLooping || next == UpperBlock || next.IsTagging());
        bool isLocked = next.IsReaction() && !next.IsSpecialReaction() && !IsReadyToReactState();
        bool isTooLate = Fight.IsOver && !next.IsTagging() && next != FallDown;
        return !isRunning && !isLocked && !isTooLate;
    }

    void Enter(eCharacterState next, float fade)
    {
        States.Of(state)?.Breaks?.Invoke(this);
        Player.RootMotion = !next.IsTagging();      // a tag's clip moves the body away from its node
        Marks.FaceRival();
        Become(next);
        KnockOut.Begin();
        States.Of(state)?.Begins?.Invoke(this);

        PlayClip(fade);
        Footwork.MakeSolid(!state.IsSpecial() && !state.IsSpecialReaction());
        bIsReadyToAct = false;

        specialMeter.UpdateSPP();
        Fight.TellSkills(this);
        if (state == SP3Reaction)
            Rival.Special.StrikeThird();       // the other two hurt when their event ends: skills are ready by then
        Fight.Reporter.Follow(this);
        if (IsPlayers)
            Fight.FirstFight?.Follow(prevState, state);
        observer?.StateSet(state, this);
    }

    internal void Become(eCharacterState next)
    {
        if (state.IsDeed())
            prevActionReactionState = state;
        prevState = state;
        state = next;
    }

    void PlayClip(float fade)
    {
        AnimationInfo row = Row;
        (float blend, float from) = (prevState, state) switch
        {
            (UpperBlock, Stance) => (GuardBlend, 0),
            (UpperBlockReaction, UpperBlock) => (GuardBlend, ResumedGuard),
            (LP3, LP4) => (fade, FinisherAhead),
            _ => (fade, 0),
        };
        animState = Player.Play(row.animName, blend, from * (Player[row.animName]?.Length ?? 0));
        if (animState == null)
            Log.Error($"{Node.Name} has no clip {row.animName}");
        else
            animState.Speed = DefaultAnimSpeed;

        BlowGiven.Begin();
        ReadyTime = row.animOverFrameTime;
        Footwork.SlideBack(row.dashBackDistance);
    }
}
