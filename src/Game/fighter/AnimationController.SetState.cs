using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>The one way into a state. The order of its steps is part of the rules: a refused change keeps what it did before.</content>
public sealed partial class AnimationController
{
    const float GuardBlend = 0.2f;
    const float ResumedGuard = 0.8f;
    const float KnockOutSpeed = 0.3f;

    public float dist_between_on_state_change;

    /// <summary>Asks for a state. Blends its clip in over some seconds.</summary>
    public void SetState(eCharacterState newState, float fade)
    {
        if (Accepts(ref newState))
            Enter(newState, fade);
    }

    bool Accepts(ref eCharacterState next)
    {
        if (next == None)
            return false;
        if (state == Win)
        {
            Log.Error("i am in the win screen ");
            return false;
        }
        if (next == state && (IsLooping || next == UpperBlock))
            return false;

        if (!next.IsTagging() && rootMotionComputer != null)
            rootMotionComputer.Enabled = true;
        if (next == state && next.IsTagging())
            return false;

        if (next.IsHitReaction() || next == UpperBlockReaction)
        {
            if (!IsReadyToReactState())
                return false;
            ClearPendingInput();
        }
        else if (next.IsSpecialReaction())
        {
            ClearPendingInput();
        }

        if (next.IsGetUp() && WillDie)
            PassiveSkills.Instance.OnPreAnimSetState(this, next);
        if (!next.IsTagging() && next != FallDown && !CheckIfHealthIsZeroInSetState(ref next))
            return false;
        if (animInfoList[(int)next] != null)
            return true;

        Log.Error($"{Node.Name} has no frame data for {next}");
        return false;
    }

    void Enter(eCharacterState next, float fade)
    {
        if (IsPlayers && state == UpperBlock)
        {
            Log.Info("I am Blocking ......");
            FightAnalysisData.Instance.SetBlocked();
        }
        FaceOpponent();
        Become(next);
        dist_between_on_state_change = DistanceToOpponent();
        if (state.IsGetUp() || state == Stance)
            m_objHealthSystem?.ResetAffectedHealth();

        float forcedDamage = PredictKnockOut();
        eCharacterState before = prevState;
        if (state == Stance)
        {
            if (before == UpperBlock)
                fade = GuardBlend;
            StandUp();
        }
        bool resumesGuard = state == UpperBlock && before == UpperBlockReaction;
        if (IsPlayers && state == HP3 && !Globals.m_IsFirstFight)
            QTEManager.Instance?.PlaySucessTextAnimation(state);

        PlayClip(resumesGuard ? GuardBlend : fade, resumesGuard ? ResumedGuard : 0);
        SetCapsule();
        bIsReadyToAct = false;

        specialMeter?.UpdateSPP();
        UpdateDamageOccured(forcedDamage);
        TellSkills();
        TellQuests();
        observer?.StateSet(state, this);
    }

    void Become(eCharacterState next)
    {
        if (state.IsDeed())
            prevActionReactionState = state;
        prevState = state;
        state = next;
    }

    void StandUp()
    {
        RepeatLesson();
        Node.Position = Node.Position with { Y = m_fRobotHeightOffset };
    }

    void PlayClip(float fade, float from)
    {
        AnimationInfo row = Row;
        float length = Player[row.animName]?.Length ?? 0;
        animState = Player.Play(row.animName, fade, from * length);
        if (animState == null)
            Log.Error($"{Node.Name} has no clip {row.animName}");
        else
            animState.Speed = _isFallingSlowly ? KnockOutSpeed : SpeedOf(row);
        _hasPassedHit = false;
        dashBackRate = state == CounterBlock && !_isStruck ? 0 : row.dashBackDistance / dashBackTime;
        if (state == Stance)
            row.dashBackDistance = 0;       // who dashed too far steps back once, not after every move
    }

    float SpeedOf(AnimationInfo row) => robotConfiguration?.SpeedOf(row.SpeedKey) ?? 1;

    void ClearPendingInput()
    {
        if (IsPlayers)
            SwipeInputBuffer.Instance.SecondaryBuffer.ClearQueue();
        else
            m_objAIComponent?.m_CachedMoveList.Clear();
    }

    void TellSkills()
    {
        PassiveSkills skills = PassiveSkills.Instance;
        if (HasGuardedBlow || state.IsCorpse() || state.IsGetOut())
            skills.OnHitSetState(this, state, false);
        else if ((state.IsHitReaction() || state.IsSpecialReaction()) && opponentAnimController != null)
            skills.OnHitSetState(opponentAnimController, opponentAnimController.state, false);
    }

    void TellQuests()
    {
        if (state == FallDown || state.IsReaction())
            TellQuests(QuestTarget.FireOnReactionSetStateEvent, robot => robot.state);
        else if (IsPlayers && state.IsGetOut())
            TellQuests(QuestTarget.FireOnTagInEvent, robot => robot.state);
    }

    /// <summary>Tells of the two robots in the ring: their places in their teams, and what each did.</summary>
    static void TellQuests(Action<int, int, eCharacterState, eCharacterState> happening, Func<AnimationController, eCharacterState> deed)
    {
        if (TagTeamController.Instance_TagteamController is { } teams)
            happening(teams.currentPlayerIndex, teams.currentOpponenetIndex, deed(teams.GetCurrentPlayer().m_acRobot), deed(teams.GetCurrentOpponent().m_acRobot));
    }
}
