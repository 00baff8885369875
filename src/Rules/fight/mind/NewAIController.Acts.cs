using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>How it does what it has decided.</content>
public sealed partial class NewAIController
{
    void Do(eMajorChoice choice)
    {
        switch (choice)
        {
            case eMajorChoice.LP or eMajorChoice.HP:
                Attack(isHeavy: choice == eMajorChoice.HP);
                break;
            case eMajorChoice.CounterBlock:
                Counter();
                break;
            case eMajorChoice.SpecialMove:
                UseSpecial();
                break;
            case eMajorChoice.Block when !IsSurprised:
                Block(Between(settings.BlockHoldMinMax));
                break;
            case eMajorChoice.Idle:
                Enter(Stance, Between(settings.IdleHoldMinMax));
                break;
        }
    }

    /// <summary>Goes on with its combo, as long as that reaches the player's robot. A light one shows itself before it begins.</summary>
    void GoOn()
    {
        if (IsGathering && !IsOver(GatherSeconds))
            return;

        if (Self.BlowGiven.Reaches(m_CachedMoveList[0]))
            Begin();
        else
            m_CachedMoveList.Clear();
    }

    /// <summary>Leaves its combo on a guard, for a special or a shield.</summary>
    void BreakOff()
    {
        _brokenOff++;
        if (!UseSpecial())
            Counter();
    }

    /// <summary>Holds its shield until a blow meets it, or it sinks. Either way its combo follows.</summary>
    void KeepShield()
    {
        if (bOpponentAttacking || !IsOver(holdTime))
            return;

        if (NextBlow == LP1)
            Enter(Stance);      // nobody has struck its shield: what comes now has to be seen, too
        else
            GoOn();
    }

    void StrikeBack()
    {
        if (DrawReturn())
            Begin();
    }

    /// <summary>Holds its guard until the player's combo is over.</summary>
    void KeepGuard()
    {
        if (!Player.state.IsBlow())
        {
            if (IsOver(holdTime))
                Enter(Stance);
            return;
        }

        (timeSinceLastUpdate, holdTime) = (0, Player.Row.hitFrameTime + CoverSeconds);
        if (_caught >= BlowsUntilShield)
            Counter();
        else if (ShouldComeNearer)
            ComeNearer();
    }

    /// <summary>Covers up with a shield, its guard or a special. False if it does not.</summary>
    bool Cover(eCharacterState answer)
    {
        switch (answer)
        {
            case SP1:
                return UseSpecial();
            case CounterBlock when !bOpponentAttacking && Counter():        // against a blow on its way nobody could have seen the shield
                return true;
            case CounterBlock or UpperBlock:
                Block(CoverSeconds);
                return true;
            default:
                return false;
        }
    }

    void Rest()
    {
        (_rest, _brokenOff, _caught) = (ThisFight.NeedsBlow ? 0 : Between(settings.IdleHoldMinMax) + Unseen, 0, 0);
        Self.Fight.View.Open(Self);
    }

    /// <summary>The player is practising a combo.</summary>
    void KeepPeace()
    {
        m_CachedMoveList.Clear();
        if (Self.state == UpperBlock)
            Enter(Stance);
        _last = Event.Nothing;
    }

    void ComeNearer() => Self.Footwork.Dash(WayTooLong);

    /// <summary>Whether it has done the same for so many seconds.</summary>
    bool IsOver(float seconds) => timeSinceLastUpdate > seconds;

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    void Enter(eCharacterState state, float seconds = 0)
    {
        (timeSinceLastUpdate, holdTime) = (0, seconds);
        Self.SetState(state, AnimationController.Blend);
    }

    void Attack(bool isHeavy)
    {
        if (!IsPlayerFree || !DrawCombo(isHeavy ? Situation.HeavyCombo : Situation.LightCombo))
            return;

        if (NextBlow == HP1)        // now and then the draw for a heavy combo picks a light one
            Begin();
        else
            Enter(Stance);      // a light blow is too quick to be seen: the robot announces it
    }

    /// <summary>Enters the next move of the combo that it has drawn.</summary>
    void Begin()
    {
        eCharacterState next = m_CachedMoveList[0];
        m_CachedMoveList.RemoveAt(0);
        Enter(next);
    }

    void Block(float seconds)
    {
        m_CachedMoveList.Clear();
        Enter(UpperBlock, seconds);
    }

    /// <summary>Raises a shield; a combo follows.</summary>
    bool Counter()
    {
        if (ThisFight.HasEasyRival || !DrawReturn())
            return false;

        Enter(CounterBlock, Between(settings.BlockHoldMinMax));
        return true;
    }

    /// <summary>Uses the best special that its meter holds; false if it cannot.</summary>
    bool UseSpecial()
    {
        SpecialPowerMeter meter = Self.specialMeter;
        TagTeam team = TagTeamController.Instance_TagteamController!.Opponents;
        if (!IsPlayerFree || !meter.IsInSpecial || Clock.Game.Since(team.LastSpecial) < SpecialCooldown)
            return false;

        m_CachedMoveList.Clear();
        team.LastSpecial = Clock.Game.Now;
        Self.PerformSpecialMove(meter.sp_level switch
        {
            SpecialPowerMeter.SP_LEVEL.LEVEL_3 => SP3,
            SpecialPowerMeter.SP_LEVEL.LEVEL_2 => SP2,
            _ => SP1,
        });
        return true;
    }

    /// <summary>Guards a special as often as it would guard without a reason. A full meter of its own changes nothing.</summary>
    void GuardSpecial()
    {
        float guards = settings.Odds(Situation.Free, smartLevel, hasSpecial: false)[(int)eMajorChoice.Block];
        if (!ThisFight.HasEasyRival && Weights.Draw() < guards)
            Self.SpecialScene.Guard(GuardedSpecial);
    }
}
