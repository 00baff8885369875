/*
 * Sorts fight states into groups, where broader tests such as IsReaction and IsDeed build on
 * narrower ones. Many groups are ranges of enum values, so they depend on the order in which
 * eCharacterState declares its members, and a state inserted between two bounds joins the group.
 * SpecialNumber needs SP1, SP2 and SP3 to lie two values apart, and SpecialReaction needs their
 * reactions to follow one another directly: SP2 gives 2 / 2 + 1 = 2, hence SP1Reaction + 1.
 */
namespace Clankdown.Game;

/// <summary>The groups of fight states that the rules speak of.</summary>
static class StateGroups
{
    public static bool IsGetUp(this eCharacterState state) => state is eCharacterState.GetUpBack or eCharacterState.GetUpChest;
    public static bool IsCorpse(this eCharacterState state) => state is eCharacterState.CorpseBack or eCharacterState.CorpseChest;
    public static bool IsGetOut(this eCharacterState state) => state is >= eCharacterState.GetOutChest and <= eCharacterState.GetOut;
    /// <summary>
    /// Ends at the same state as IsGetOut, so GetOut belongs to both groups.
    /// </summary>
    public static bool IsTagging(this eCharacterState state) => state is >= eCharacterState.GetIn and <= eCharacterState.GetOut;

    public static bool IsLight(this eCharacterState state) => state is >= eCharacterState.LP1 and <= eCharacterState.LP4;
    public static bool IsHeavy(this eCharacterState state) => state is >= eCharacterState.HP1 and <= eCharacterState.HP3;
    /// <summary>
    /// Spans both kinds of blow, so a state declared between LP4 and HP1 would count here but be
    /// neither light nor heavy.
    /// </summary>
    public static bool IsBlow(this eCharacterState state) => state is >= eCharacterState.LP1 and <= eCharacterState.HP3;
    /// <summary>
    /// Named one by one, because a range from SP1 to SP3 would also take in the values between
    /// them.
    /// </summary>
    public static bool IsSpecial(this eCharacterState state) => state is eCharacterState.SP1 or eCharacterState.SP2 or eCharacterState.SP3;
    public static bool IsFailedSpecial(this eCharacterState state) => state is eCharacterState.SP1Fail or eCharacterState.SP2Fail;
    public static bool IsAction(this eCharacterState state) => state is >= eCharacterState.LP1 and <= eCharacterState.SP3;

    public static bool IsHitReaction(this eCharacterState state) => state is >= eCharacterState.LP1Reaction and <= eCharacterState.FallChestReaction;
    public static bool IsSpecialReaction(this eCharacterState state) => state is >= eCharacterState.SP1Reaction and <= eCharacterState.SP3Reaction;
    /// <summary>
    /// Made of two ranges, so a state declared after FallChestReaction but before
    /// UpperBlockReaction is not a reaction.
    /// </summary>
    public static bool IsReaction(this eCharacterState state) => state.IsHitReaction() || state is >= eCharacterState.UpperBlockReaction and <= eCharacterState.SP3Reaction;

    /// <summary>Counts as the last thing that a robot did or suffered.</summary>
    public static bool IsDeed(this eCharacterState state) => state == eCharacterState.FallDown || state.IsAction() || state.IsReaction();

    /// <summary>A blow met a guard.</summary>
    public static bool IsGuardedHit(this eCharacterState state) => state is eCharacterState.CounterBlock or eCharacterState.UpperBlockReaction;

    /// <summary>The number of a special, from 1; 0 for anything else.</summary>
    public static int SpecialNumber(this eCharacterState state) => state.IsSpecial() ? (state - eCharacterState.SP1) / 2 + 1 : 0;

    /// <summary>What the rival plays while this special runs.</summary>
    public static eCharacterState SpecialReaction(this eCharacterState special) => eCharacterState.SP1Reaction + special.SpecialNumber() - 1;
}
