using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>How easy a rival's robot is to beat (dynamic difficulty): the more blows it lands, the easier; the more it takes, the harder.</summary>
sealed class Mercy
{
    const int Highest = 4;
    const int PointsPerLevel = 3;
    const float SharePerLevel = 0.4f;

    /// <summary>From 0, the hardest, to 4.</summary>
    public int Level = 2;

    /// <summary>For blows landed, minus those for blows taken. Three points change the level.</summary>
    public int Points;

    /// <summary>Where its odds are between the columns of mind_choices.csv: 0 is `hard`, 1 is `easy`.</summary>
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
        if (Points >= PointsPerLevel && Level < Highest)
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
