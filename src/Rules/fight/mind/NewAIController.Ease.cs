using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Dynamic difficulty: it fights harder when it takes more blows than it lands.</content>
public sealed partial class NewAIController
{
    const int SpecialWorth = 4;
    const int HeavyWorth = 2;
    const int PointsOfEase = 3;
    const int MostEase = NewAISettings.MAX_SMART_LEVEL - 1;

    /// <summary>
    /// Which of its odds hold: from 0, when it has taken many blows and fights hardest, to 4, when it has landed many and is easy to beat.
    /// How easy it is at first, says rival_begins in balance.csv.
    /// </summary>
    public int Ease = 2;

    /// <summary>Blows landed minus blows taken; a heavy one counts as two, a special as four.</summary>
    public int BlowsAhead;

    /// <summary>Three light blows more landed than taken make it easier to beat, three more taken than landed make it harder.</summary>
    void Count(int points)
    {
        BlowsAhead += points;
        int step = BlowsAhead >= PointsOfEase && Ease < MostEase ? 1 : BlowsAhead <= -PointsOfEase && Ease > 0 ? -1 : 0;
        Ease += step;
        BlowsAhead -= step * PointsOfEase;
    }

    static int Worth(eCharacterState reaction) => reaction switch
    {
        LP1Reaction or LP2Reaction or LP3Reaction or FallChestReaction => 1,
        HP1Reaction or HP2Reaction or FallBackReaction => HeavyWorth,
        _ => reaction.IsSpecialReaction() ? SpecialWorth : 0,
    };
}
