using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>
/// The transitions of the state machine. <see cref="SetState"/> is the only way into a state, and the order of its steps is part of the rules.
/// The frame data define each state's clip, its times and what follows it; the little that some states do besides is in <see cref="Enter"/>,
/// <see cref="Leave"/> and <see cref="FollowClip"/>.
/// </content>
public sealed partial class AnimationController
{
    const float Blend = 0.05f, GuardBlend = 0.2f;       // seconds of a cross-fade

    // from here on a clip is played, as a share of its length
    const float ResumedGuard = 0.8f;        // the guard is up already
    const float LastBlow = 0.08f;           // with a shorter wind-up it lands before the rival can guard again

    /// <summary>
    /// Changes the state, unless that is refused. The end of a clip asks for this, the player or the robot's mind, a blow or a special of its rival, and a tag.
    /// The clip is cross-faded over some seconds.
    /// </summary>
    public bool SetState(eCharacterState newState, float fade = Blend)
    {
        bool mayEnter = MayEnter(newState);
        if (mayEnter)
            Enter(newState, fade);
        return mayEnter;
    }

    internal bool MayEnter(eCharacterState next)
    {
        if (next == None || state.IsCorpse())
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
        return !isRunning && !isLocked && !Fight.IsOver;
    }

    void Enter(eCharacterState next, float fade)
    {
        Leave(state);
        ClipPlayer.RootMotion = !next.IsTagging();      // a tag's clip moves the body away from its node
        Footwork.FaceRival();
        Become(next);
        KnockOut.Begin();
        if (state == Stance)
            Footwork.ResetHeight();

        PlayClip(fade);
        Footwork.MakeSolid(!state.IsSpecial() && !state.IsSpecialReaction());
        bIsReadyToAct = false;

        Fight.View.Follow(this);
    }

    /// <summary>Another state replaces this one, whether its clip is over or not.</summary>
    void Leave(eCharacterState old)
    {
        if (old == UpperBlock)
            Fight.Tell(News(RingMoment.Guarded));
        else if (old == GetIn)
            Team.HidePrevious();
        else if (old.IsSpecial())
            Special.End();
    }

    void Become(eCharacterState next)
    {
        if (state.IsDeed())
            prevActionReactionState = state;
        prevState = state;
        state = next;
    }

    void PlayClip(float fade)
    {
        AnimationInfo frames = Frames;
        (float blend, float from) = (prevState, state) switch
        {
            (UpperBlock, Stance) => (GuardBlend, 0),
            (UpperBlockReaction, UpperBlock) => (GuardBlend, ResumedGuard),
            (LP3, LP4) => (fade, LastBlow),
            _ => (fade, 0),
        };
        animState = ClipPlayer.Play(frames.animName, blend, from * (ClipPlayer[frames.animName]?.Length ?? 0));
        if (animState == null)
            Log.Error($"{Node.Name} has no clip {frames.animName}");
        else
            animState.Speed = DefaultAnimSpeed;

        Blow.Begin();
        ReadyTime = frames.animOverFrameTime;
        Footwork.SlideBack(frames.dashBackDistance);
    }

    /// <summary>The last robot of the other side lies still: this one cheers.</summary>
    public void PlayWinAnimation()
    {
        Fight.QuickTime.ExitQTE();
        Node.World = Footwork.Home;
        SetState(Win);
        Rival.IsShown = false;
    }

    /// <summary>Whether neither robot is doing anything that a step towards the other would disturb.</summary>
    public bool CanAutoAlign()
    {
        eCharacterState rivals = Rival.state;
        bool isFree = state == Stance || bIsReadyToAct && state is not (DashForward or Win or UpperBlock);
        return isFree && !rivals.IsBlow() && !rivals.IsTagging() && rivals != DashForward;
    }

    /// <summary>Enters the next state when a clip is over.</summary>
    void FollowClip()
    {
        bool isClipOver = animState is not { IsPlaying: true } || KnockOut.CutsClip;
        if (!isClipOver || Fight.IsPaused)
            return;

        if (Fight.IsOver)
        {
            ClipPlayer.Enabled = false;
            return;
        }
        if (state == GetIn)
            Footwork.StepUp();

        bool needsShield = state == CounterBlock && Rival.Blow.IsComing;
        SetState(KnockOut.Next(needsShield ? CounterBlock : Frames.nextState));
    }
}
