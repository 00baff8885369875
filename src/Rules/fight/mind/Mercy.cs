using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Dynamic difficulty during a fight: the more blows a rival's robot lands, the easier it becomes to beat; the more it takes, the harder.</summary>
sealed class Mercy
{
    const int Easiest = 4;
    const int PointsPerLevel = 3;
    const float SharePerLevel = 0.4f;

    /// <summary>From 0, the hardest, to 4, the easiest.</summary>
    public int Level = 2;

    /// <summary>Points for blows landed, minus those for blows taken. Three of them change the level, and are used up by that.</summary>
    public int Points;

    /// <summary>How far its odds are from the columns `_hard` of minds.csv, 0, to the columns `_easy`, 1.</summary>
    public float Share => Math.Min(Level * SharePerLevel, 1);

    /// <param name="reaction">The player's robot enters this state.</param>
    public void CountLanded(eCharacterState reaction) => Add(PointsFor(reaction));

    /// <param name="reaction">The rival's own robot enters this state.</param>
    public void CountTaken(eCharacterState reaction) => Add(-PointsFor(reaction));

    static int PointsFor(eCharacterState reaction) => reaction switch
    {
        LP1Reaction or LP2Reaction or LP3Reaction or FallChestReaction => 1,
        HP1Reaction or HP2Reaction or FallBackReaction => 2,
        _ when reaction.IsSpecialReaction() => 4,
        _ => 0,
    };

    void Add(int points)
    {
        Points += points;
        if (Points >= PointsPerLevel && Level < Easiest)
        {
            Level++;
            Points -= PointsPerLevel;
        }
        else if (Points <= -PointsPerLevel && Level > 0)
        {
            Level--;
            Points += PointsPerLevel;
        }
    }
}
