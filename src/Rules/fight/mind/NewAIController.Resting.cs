namespace Clankdown.Rules;

/// <content>Its rests: the moments in which a player should strike.</content>
public sealed partial class NewAIController
{
    // by how much of its health its team is behind
    const float Restless = 0.15f;       // hardly rests any more; so far ahead it rests twice as long

    const float FewestRests = 0.2f;     // behind so many of its combos it still rests
    const float StillOpen = 0.4f;       // so late after its end one can have seen the rest

    // who has struck it in its rest has time for a whole combo, also with slow hands
    const int BlowsInRest = 3;
    const float WaitsForNext = 0.3f;

    bool _isSpent;              // its combo is over, and a rest is due
    int _guardedCombos;         // whole ones since it has rested
    float _sinceRest = StillOpen;
    int _openBlows;             // that will still find it open, since it was struck in its rest
    float _waitsForNext;
    bool _onlyGuards;           // a heavy combo behind light blows, and does not strike back

    /// <summary>Whether it is visibly resting, after a combo or when its guard has sunk.</summary>
    public bool IsResting { get; private set; }

    /// <summary>Whether it rests, or has just done so.</summary>
    public bool IsOpen => _sinceRest < StillOpen;

    /// <summary>Whether its combo is over, so that it rests as soon as it can. It waits for a rival that lies on the floor: that one could not strike.</summary>
    public bool IsSpent => _isSpent && m_CachedMoveList.Count == 0 && !IsBeaten(oppAnimController) && IsStanding(oppAnimController);

    /// <summary>The further its team is ahead, the longer it rests; never shorter: who sees its fists sink has time to strike.</summary>
    void Rest()
    {
        (_isSpent, _guardedCombos, _openBlows, _stood, IsResting) = (false, 0, 0, 0, true);
        (timeSinceLastUpdate, holdTime) = (0, Between(settings.IdleHoldMinMax) * Math.Clamp(1 - Behind / Restless, 1, 2));
        RobotView.Now.Open(myAnimController);
    }

    /// <summary>Who has seen the green floor and strikes a moment after it is gone still finds the rival open: nobody is beaten for doing as told.</summary>
    void AwaitLateBlow()
    {
        m_CachedMoveList.Clear();
        (timeSinceLastUpdate, holdTime) = (0, oppAnimController.Row.hitFrameTime + Blend);
    }

    /// <summary>Whether it rests behind this combo: the further its team is behind, the less often. A rival that has just got up can count on it.</summary>
    bool DrawsRest() => oppAnimController.prevState.IsGetUp() || FightChance.Random.Unit() < Math.Max(1 - Behind / Restless, FewestRests);

    /// <summary>Who guards long enough always gets a chance.</summary>
    void CountGuardedBlow()
    {
        if (m_CachedMoveList.Count == 0)
            _isSpent |= ++_guardedCombos >= settings.CombosUntilRest;
    }

    void CountOpenBlow() => (_openBlows, _waitsForNext) = (IsOpen && _openBlows <= 0 ? BlowsInRest : _openBlows - 1, WaitsForNext);

    bool WaitsForMore() => _openBlows > 1 && ((_waitsForNext -= Clock.Game.Step) > 0 || IsSurprised);

    /// <summary>A heavy blow behind light ones can be seen coming: it meets the guard, but no answer.</summary>
    void ExpectHeavyBlow()
    {
        if (_openBlows > 1 && _waitsForNext > 0)
            (_openBlows, _mayCover, _onlyGuards) = (0, false, true);
    }
}
