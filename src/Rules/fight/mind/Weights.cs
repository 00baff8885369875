namespace Clankdown.Rules;

/// <summary>Weighted random choices, from rows of weights in per cent.</summary>
static class Weights
{
    const int Percent = 100;

    /// <summary>A random number from 0 to 100, both included.</summary>
    public static int Draw() => (int)(FightChance.Random.Unit() * Percent);

    /// <summary>The column that a random draw picks; the last one if the weights do not reach it.</summary>
    public static int Column(float[] row)
    {
        float left = Draw();
        for (int column = 0; column < row.Length - 1; column++)
        {
            left -= row[column];
            if (left < 0)
                return column;
        }
        return row.Length - 1;
    }
}
