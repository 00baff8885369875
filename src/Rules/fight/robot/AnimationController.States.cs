using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>
/// The transitions of the state machine. <see cref="SetState"/> is the only way into a state, and the order of its steps is part of the rules.
/// The frame data define each state's clip, its times and what follows it.
/// </content>
public sealed partial class AnimationController
{
    const float TagSeconds = 0.6f;
    const float LookSeconds = 0.25f, LongLookSeconds = 1.2f;
    const float CheerSeconds = 1;       // seen by everybody: presses until then may still be meant for the fight
    const float LongCheerSeconds = 2.6f;                // until the result appears without a press
    const float StillSeconds = 0.4f, LeftOut = 0.2f;    // of a fall's clip: how long the robot lies still at its end, and how much of that the last fall leaves out
    const float GuardBlend = 0.2f;
    const float ResumedGuard = 0.8f;
    const float FinisherAhead = 0.08f;      // skips a part of the wind-up, so that it lands before the rival can guard again

    static readonly StateTable States = new()
    {
        [Stance] = new(Begins: robot => robot.Footwork.Stand()),
        [HP3] = new(Begins: robot => robot.ShowSuccess()),
        [UpperBlock] = new(Breaks: robot => robot.CountGuard()),
        [CounterBlock] = new(Next: robot => robot.Rival.Blow.IsComing ? CounterBlock : robot.Frames.nextState),
        [SP1, SP2, SP3] = new(Ends: robot => robot.Special.End()),
        [SP1Reaction, SP2Reaction, SP3Reaction] = new(Ends: robot => robot.ComeRound()),
        [GetOutBack, GetOutChest, GetOut] = new(Ends: robot => robot.ClearRing(), Next: _ => None),
        [GetIn] = new(Ends: robot => robot.Marks.StepUp(), Breaks: robot => robot.ClearRing()),
        [Win] = new(Ends: robot => robot.EndFight()),
    };

    /// <summary>Changes the state, unless that is refused. A robot without health may enter another one (<see cref="KnockOut.InsteadOf"/>). The clip is cross-faded over some seconds.</summary>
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
        ClipPlayer.RootMotion = !next.IsTagging();      // a tag's clip moves the body away from its node
        Marks.FaceRival();
        Become(next);
        KnockOut.Begin();
        States.Of(state)?.Begins?.Invoke(this);

        PlayClip(fade);
        Footwork.MakeSolid(!state.IsSpecial() && !state.IsSpecialReaction());
        bIsReadyToAct = false;

        specialMeter.UpdateSPP();
        Fight.TellSkills(this);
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
        AnimationInfo frames = Frames;
        (float blend, float from) = (prevState, state) switch
        {
            (UpperBlock, Stance) => (GuardBlend, 0),
            (UpperBlockReaction, UpperBlock) => (GuardBlend, ResumedGuard),
            (LP3, LP4) => (fade, FinisherAhead),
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

    /// <summary>A tag is complete a little later.</summary>
    internal void EndTagSoon() => After(TagSeconds, EndTag);

    internal void EndTag()
    {
        if (Fight.IsTagging)       // the match clock may have run out meanwhile
            Fight.Resume();
    }

    /// <summary>Once the last fall has been seen. A special has no slow one, so the rival is seen lying there for longer.</summary>
    internal void CelebrateSoon() => After(Rival.Deed.IsSpecialReaction() ? LongLookSeconds : LookSeconds, PlayWinAnimation);

    /// <summary>Called when the last fall of the other side has been shown.</summary>
    public void PlayWinAnimation()
    {
        Fight.QuickTime.ExitQTE();
        Node.World = Marks.Home;
        SetState(Win, Blend);
        Fight.View.Celebrate(this);
        Rival.Node.Parent!.On = false;      // its camera goes with it
    }

    /// <summary>Whether the player has seen enough of the winner: any press leads to the result, while the winner cheers on.</summary>
    internal bool IsCheerSkipped => state == Win && !Fight.IsOver && animState?.Time >= CheerSeconds && App.Current.Input.PressedAny;

    /// <summary>Whether neither robot is doing anything that a step towards the other would disturb.</summary>
    public bool CanAutoAlign()
    {
        eCharacterState rivals = Rival.state;
        bool isFree = state == Stance || bIsReadyToAct && state is not (DashForward or Win or UpperBlock);
        return isFree && !rivals.IsBlow() && !rivals.IsTagging() && rivals != DashForward;
    }

    /// <summary>Whether enough has been seen of how the fight ends: of the last robot, which lies still, or of the winner. A press leads on sooner.</summary>
    bool IsEndSeen
    {
        get
        {
            if (animState is not { } clip)
                return false;
            if (state == Win)
                return IsCheerSkipped || !Fight.IsOver && clip.Time >= LongCheerSeconds;
            if (Phase != RobotPhase.Falling || Team.HasReserve)
                return false;

            float leftOut = App.Current.Input.PressedAny ? StillSeconds : LeftOut;
            return clip.Time >= clip.Clip.Length - leftOut;
        }
    }

    /// <summary>Enters the next state when a clip is over.</summary>
    void FollowClip()
    {
        bool isClipOver = animState is not { IsPlaying: true } || IsEndSeen;
        if (!isClipOver || Fight.IsPaused)
            return;

        if (Fight.IsOver)
        {
            ClipPlayer.Enabled = false;
            return;
        }
        if (Frames.nextState == None && state != Win)
            return;

        StateRule? rule = States.Of(state);
        rule?.Ends?.Invoke(this);
        SetState(rule?.Next?.Invoke(this) ?? Frames.nextState, Blend);
    }

    /// <summary>Praises a blow of the player, but not for kicking a rival who is down for good.</summary>
    void ShowSuccess()
    {
        if (IsPlayers && Rival.IsAlive)
            Fight.View.Praise(state);
    }

    void CountGuard()
    {
        if (IsPlayers)
            Fight.Reporter.Count(Tally.Guards);
    }

    void ComeRound() => Fight.View.Shield(this, isUp: false);

    /// <summary>Hides a robot that has left the ring.</summary>
    void ClearRing() => Team.HidePrevious();

    void EndFight()
    {
        if (Fight.State == GameState.Init)
            return;         // the result has been left, and the winner cheers on

        Fight.Input.Close();
        Fight.SetState(IsPlayers ? GameState.GameWon : GameState.GameLose);
        Fight.View.End();
    }
}
