using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>
/// When it guards, and how it answers blows on its guard. A robot that was struck, gets up, comes in or has landed a combo may raise its guard first:
/// a player who waits sees that, and strikes when the guard sinks.
/// </content>
public sealed partial class NewAIController
{
    const float CoverSeconds = 0.9f;
    const float ShieldSeconds = 0.6f;   // until it sinks of its own accord: then its combo comes
    const float UntilCounter = 0.3f;
    const float UntilGuardEnds = 0.2f;
    const int BlowsUntilShield = 3;     // a whole string: the arrow behind it meets the shield
    const int BlowsInVain = 3;          // from too far away: then it leaves its guard and steps in, or they would go on for ever
    const float MostReturned = 0.35f;   // of the rival's health
    const int MostBrokenOff = 2;
    const int MostDoublings = 6;

    bool _mayCover, _mustCover;
    bool _strikesBack;                  // will answer what its guard has met
    int _brokenOff;                     // combos, since it last rested
    int _guarded;                       // blows that its guard has met since it last rested or raised its shield
    int _inVain;                        // blows of the rival, one after the other, that have met nothing

    void WatchGuard(eCharacterState state)
    {
        _mayCover |= state.IsHitReaction();
        _mustCover |= state.IsGetUp() || state == Stance && myAnimController.prevState == DashForward && oppAnimController.state.IsBlow();
        _guarded = state == UpperBlockReaction ? _guarded + 1 : state == CounterBlock ? 0 : _guarded;
        _strikesBack = state == UpperBlockReaction ? _strikesBack || DrawAnswer() != Stance : _strikesBack && state is UpperBlock or DashForward or Stance;
    }

    /// <summary>Its guard stays up until the rival's combo is over. Then, if there is time, it strikes back; a rival who never stops meets a shield.</summary>
    bool StrikesBack(AnimationController own, AnimationController rival)
    {
        bool isGuarded = own.state is UpperBlock or UpperBlockReaction;
        _strikesBack &= isGuarded || rival.state.IsBlow();
        if (!rival.state.IsBlow())
            return false;

        float excess = own.Marks.WayFromRival().Length() - own.Marks.SafeDistance;
        float left = SecondsLeft(rival) - own.RowOf(LP1).hitFrameTime;
        bool beatsTheAir = own.state.IsGuard() && !bOpponentAttacking && _inVain >= BlowsInVain;
        if (excess > Marks.WorthADash && (beatsTheAir || _strikesBack && left > Footwork.SlideSeconds))
            own.Footwork.Dash(excess);
        else if (_strikesBack && left > 0 && own.BlowGiven.Reaches(LP1))
        {
            if (DrawReturn())
                Begin();
        }
        else if (isGuarded && _guarded >= BlowsUntilShield)
            Counter();
        else
            return isGuarded;
        return true;
    }

    void Counter()
    {
        if (!DrawCounter())
            return;

        Hold(UntilCounter);
        Enter(CounterBlock);
    }

    /// <summary>Queues the combo that follows a shield. Beginners meet none in their first fight.</summary>
    bool DrawCounter() => !Globals.m_IsFirstFight && DrawReturn();

    /// <summary>Queues the combo that returns a blow on its guard or shield. The rival cannot guard it, so it ends before it costs too much of a robot.</summary>
    bool DrawReturn()
    {
        if (!DrawCombo(settings.CounterBlockAttackChoices[smartLevel]))
            return false;

        (RobotHealthSystem own, RobotHealthSystem rival) = (myAnimController.m_objHealthSystem, oppAnimController.m_objHealthSystem);
        while (m_CachedMoveList.Count > 1 && m_CachedMoveList.Sum(Damage) > MostReturned * rival.MaxHealth)
            m_CachedMoveList.RemoveAt(m_CachedMoveList.Count - 1);
        return true;

        float Damage(eCharacterState blow) => GameCalculation.Instance.GetDamageValue(own.m_objAPS.Power, blow, bIsOpponentInBlock: false);
    }

    void Block()
    {
        Hold(UntilGuardEnds);
        Enter(UpperBlock);
    }

    /// <summary>A robot that was struck, gets up or comes in may guard at once: a player who attacks without a pause then strikes a guard, or a shield.</summary>
    bool CoversUp(AnimationController own)
    {
        if (FightLessons.NeedsPeace(own.opponentAnimController))
            _mayCover = _mustCover = false;
        if (!_mayCover && !_mustCover)
            return false;

        eCharacterState answer = DrawAnswer();
        if (_mustCover && (answer == Stance || answer == SP1 && !CanUseSpecial) || answer == CounterBlock && bOpponentAttacking)
            answer = UpperBlock;        // a shield that nobody could have seen would only punish
        _mayCover = _mustCover = false;
        timeSinceLastUpdate = 0;
        switch (answer)
        {
            case SP1:
                UseSpecial();
                break;
            case UpperBlock:
                Enter(UpperBlock);
                holdTime = CoverSeconds;
                m_CachedMoveList.Clear();
                m_CachedMoveList.Add(Stance);
                break;
            case CounterBlock when DrawCounter():
                Enter(CounterBlock);
                holdTime = ShieldSeconds;
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>Whether it breaks off a combo on a guard, for a special or a shield. Only so often before it rests: who guards on gets a chance.</summary>
    bool BreaksOff()
    {
        if (_brokenOff == MostBrokenOff || oppAnimController.state is not (UpperBlock or UpperBlockReaction) || Weights.Draw() >= settings.BreaksOff)
            return false;

        _brokenOff++;
        return true;
    }

    /// <summary>
    /// What it will do as soon as it is free again: shield, guard, special or nothing. A guard that is up already strikes back unless this is nothing.
    /// Against a player who hammers it draws several times, and takes the surest answer: the draws double after as many combos begun without a breath as it forgives.
    /// A player who begins alike again and again meets a shield, once.
    /// </summary>
    eCharacterState DrawAnswer()
    {
        if (Player.UseForesight(settings.CombosUntilKnown))
            return CounterBlock;

        int surest = InstantAttackMoves.Length - 1;
        for (int draws = 1 << Math.Min((int)(Player.Breathless / settings.Forgives), MostDoublings); draws > 0; draws--)
            if (Weights.Column(settings.InstantAttackChoices[smartLevel]) is >= 0 and var answer)
                surest = Math.Min(surest, answer);
        return InstantAttackMoves[surest];
    }

    /// <summary>Sets how long to hold the guard: until a moment after the blow that is coming, or for a while if none is.</summary>
    void Hold(float afterBlow)
    {
        AnimationController rival = oppAnimController;
        holdTime = rival.state.IsBlow() ? rival.Row.hitFrameTime + afterBlow : Between(settings.BlockHoldMinMax);
    }

    /// <summary>The time until the rival can act again after a blow; 0 while the blow is still coming.</summary>
    static float SecondsLeft(AnimationController rival) =>
        !rival.BlowGiven.IsComing && rival is { bIsReadyToAct: false, animState: { Speed: > 0 } run } ? (rival.Row.animOverFrameTime - run.Time) / run.Speed : 0;
}
