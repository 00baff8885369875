namespace Clankdown.Rules;

/// <content>Its rests: the moments in which a player should strike.</content>
public sealed partial class NewAIController
{
    const float Restless = 0.15f;       // so much of its health behind, its team rests only when its combos are guarded
    const float Unseen = 0.3f;          // seconds by which a rest is longer than it looks: who strikes a moment late still finds the robot open

    bool _isSpent;              // its combo is over, and a rest is due
    float _rest;                // seconds left

    /// <summary>Whether it does nothing, so that each light blow lands.</summary>
    public bool IsOpen => _rest > 0;

    /// <summary>Whether it is visibly resting, after a combo or when its guard has sunk.</summary>
    public bool IsResting => _rest > Unseen;

    /// <summary>
    /// Whether its combo is over, and it will certainly rest as soon as it can. It waits for a rival that lies on the floor: that one could not strike.
    /// </summary>
    public bool IsSpent => _isSpent && !_mayCover && !_mustCover && m_CachedMoveList.Count == 0 && !IsBeaten(oppAnimController) && IsStanding(oppAnimController);

    void BeginRest()
    {
        (_isSpent, _brokenOff, _guarded, _stood, timeSinceLastUpdate) = (false, 0, 0, 0, 0);
        _rest = Between(settings.IdleHoldMinMax) + Unseen;
        RobotView.Now.Open(myAnimController);
    }

    /// <summary>True while it rests: for a light blow that is on its way as long as that takes, for a heavy one only as long as it looks so.</summary>
    bool Rests()
    {
        if (_rest > 0 && !IsSurprised)
            _rest -= Clock.Game.Step;
        return !FightLessons.NeedsBlow && (bOpponentAttacking && !IsSurprised ? IsResting : IsOpen);
    }

    /// <summary>Whether it rests behind this combo: the further its team is behind, the less often.</summary>
    bool DrawsRest() => FightChance.Random.Unit() < 1 - Behind / Restless;
}
