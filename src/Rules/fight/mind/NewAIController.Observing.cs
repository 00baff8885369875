using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>How it reacts to each change of state of either robot.</content>
public sealed partial class NewAIController
{
    const int SpecialWorth = 4;
    const int HeavyWorth = 2;
    const int PointsOfLevel = 3;
    const int SmartestLevel = NewAISettings.MAX_SMART_LEVEL - 1;

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == oppAnimController)
            WatchRival(state);
        else if (robot == myAnimController)
            WatchItself(state);
    }

    public override void Collided() { }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot != oppAnimController || !robot.state.IsBlow())
            return;

        bOpponentAttacking = false;
        _inVain = myAnimController.state.IsReaction() || myAnimController.BlowsTaken.IsGuarded ? 0 : _inVain + 1;
    }

    public override void ForgetCombo() => m_CachedMoveList.Clear();

    void WatchRival(eCharacterState state)
    {
        AnimationController own = myAnimController;
        bOpponentAttacking = state.IsBlow();
        if (state is LP1 or HP1)
        {
            Player.Begin(state);
            _rest = _mayCover ? 0 : _rest;      // a rest is over with the combo that has struck it
        }
        if (bOpponentAttacking)
            PrepareForBlow(own);
        if (own.state.IsBlow() && state == UpperBlockReaction)
            _isSpent |= m_CachedMoveList.Count == 0;        // who guards a whole combo always gets a rest
        if (own.state.IsBlow() && state.IsReaction())
            (_mayCover, _mustCover) = (state.IsHitReaction(), !state.IsHitReaction() && !_isSpent);      // behind a guarded combo it rests or covers up
        if (!IsBeaten(own) && state is (SP1 or SP2))
            GuardSpecial(own);

        hitPoints += Worth(state);
        if (hitPoints >= PointsOfLevel && smartLevel < SmartestLevel)
        {
            hitPoints -= PointsOfLevel;
            smartLevel++;
        }
    }

    void PrepareForBlow(AnimationController own)
    {
        if (!IsGathering)
            holdTime = 0;
        if (own.state.IsGuard())        // and now the blow comes that it was raised for
            (timeSinceLastUpdate, holdTime) = (0, oppAnimController.Row.hitFrameTime + (own.state == UpperBlock ? CoverSeconds : UntilCounter));
        own.SpecialScene.DropGuard();
    }

    void WatchItself(eCharacterState state)
    {
        _hasGathered = false;
        _hasCountered = state == CounterBlock && myAnimController.BlowsTaken.IsGuarded;
        if (state is not (Stance or UpperBlock or CounterBlock))
            (holdTime, _stood) = (0, 0);
        else if (_hasCountered)
            holdTime = 0;       // it has met its blow: now, before the rival can act again
        if (state.IsTagging() || state == DashForward)
            m_CachedMoveList.Clear();       // who comes in, or nearer, covers up first
        WatchGuard(state);
        if (state != Stance)
            _rest = state.IsHitReaction() && !state.IsDown() ? Math.Min(_rest, Unseen) : 0;     // also slow hands have time for a whole combo
        bool isOver = state.IsBlow() || state == Stance && myAnimController.prevState is UpperBlock or UpperBlockReaction;
        _isSpent = isOver ? DrawsRest() : _isSpent && state is Stance or DashForward;

        hitPoints -= Worth(state);
        if (hitPoints <= -PointsOfLevel && smartLevel > 0)
        {
            hitPoints += PointsOfLevel;
            smartLevel--;
        }
    }

    void GuardSpecial(AnimationController own)
    {
        if (!Globals.m_IsFirstFight && DrawChoice() == eMajorChoice.Block && Weights.Column(settings.SpecialBlockChoices[0]) is >= 0 and var strength)
            own.SpecialScene.Guard(SpecialBlockFactors[strength]);
    }

    static int Worth(eCharacterState reaction) => reaction switch
    {
        LP1Reaction or LP2Reaction or LP3Reaction or FallChestReaction => 1,
        HP1Reaction or HP2Reaction or FallBackReaction => HeavyWorth,
        _ => reaction.IsSpecialReaction() ? SpecialWorth : 0,
    };
}
