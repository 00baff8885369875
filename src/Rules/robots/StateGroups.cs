using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Groups of the fight's states, for the rules.</summary>
public static class StateGroups
{
    static readonly string[] Words = [.. Enum.GetNames<eCharacterState>().Select(name => name.ToLowerInvariant())];

    /// <summary>The state's name in clips and sounds.</summary>
    public static string Word(this eCharacterState state) => Words[(int)state];

    /// <summary>Whether all robots share its clip and its frame data.</summary>
    public static bool IsCommon(this eCharacterState state) => state.IsDown() || state.IsTagging() || state.IsHitReaction();

    public static bool IsGetUp(this eCharacterState state) => state is GetUpBack or GetUpChest;
    public static bool IsCorpse(this eCharacterState state) => state is CorpseBack or CorpseChest;
    public static bool IsDown(this eCharacterState state) => state is FallBackReaction or FallChestReaction or FallDown || state.IsGetUp() || state.IsCorpse();
    public static bool IsGetOut(this eCharacterState state) => state is GetOut or GetOutBack or GetOutChest;
    public static bool IsTagging(this eCharacterState state) => state == GetIn || state.IsGetOut();

    public static bool IsLight(this eCharacterState state) => state is LP1 or LP2 or LP3 or LP4;
    public static bool IsHeavy(this eCharacterState state) => state is HP1 or HP2 or HP3;
    public static bool IsBlow(this eCharacterState state) => state.IsLight() || state.IsHeavy();
    public static bool IsSpecial(this eCharacterState state) => state is SP1 or SP2 or SP3;
    public static bool IsOfSpecial(this eCharacterState state) => state.IsSpecial() || state.IsSpecialReaction();
    public static bool IsAction(this eCharacterState state) => state.IsBlow() || state.IsSpecial() || state is SP1Fail or SP2Fail;

    public static bool IsHitReaction(this eCharacterState state) =>
        state is LP1Reaction or LP2Reaction or LP3Reaction or HP1Reaction or HP2Reaction or FallBackReaction or FallChestReaction;

    public static bool IsSpecialReaction(this eCharacterState state) => state is SP1Reaction or SP2Reaction or SP3Reaction;
    public static bool IsReaction(this eCharacterState state) => state == UpperBlockReaction || state.IsHitReaction() || state.IsSpecialReaction();

    /// <summary>Whether it counts as the last thing that a robot did or suffered.</summary>
    public static bool IsDeed(this eCharacterState state) => state == FallDown || state.IsAction() || state.IsReaction();

    /// <summary>Whether a guard or a shield is up.</summary>
    public static bool IsGuard(this eCharacterState state) => state is UpperBlock or CounterBlock;

    /// <summary>Of a reaction to a blow: whether a guard or a shield has caught it.</summary>
    public static bool IsGuardedHit(this eCharacterState state) => state is CounterBlock or UpperBlockReaction;

    /// <summary>The three specials. They are counted from 0 everywhere.</summary>
    public static IReadOnlyList<eCharacterState> Specials { get; } = [SP1, SP2, SP3];

    /// <summary>How a robot takes each of them. These clips and frame data are its rival's.</summary>
    public static IReadOnlyList<eCharacterState> SpecialReactions { get; } = [SP1Reaction, SP2Reaction, SP3Reaction];

    /// <summary>All other states, for which a robot has its own clips and frame data.</summary>
    public static IReadOnlyList<eCharacterState> Own { get; } = [.. Enum.GetValues<eCharacterState>().Except([None, Last, .. SpecialReactions])];

    /// <summary>Which special it is, from 0; -1 for anything else.</summary>
    public static int SpecialIndex(this eCharacterState state) => state switch
    {
        SP1 => 0,
        SP2 => 1,
        SP3 => 2,
        _ => -1,
    };

    /// <summary>The rival's reaction while this special is running.</summary>
    public static eCharacterState SpecialReaction(this eCharacterState special) => SpecialReactions[special.SpecialIndex()];
}
