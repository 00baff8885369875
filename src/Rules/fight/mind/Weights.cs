namespace Clankdown.Rules;

/// <summary>Draws from rows of weights in percent.</summary>
static class Weights
{
    const int Percent = 100;

    /// <summary>0 to 100, both ends possible.</summary>
    public static int Draw() => (int)(FightChance.Random.Unit() * Percent);

    /// <summary>The first column at which the weights have used up the draw; -1 if they never do.</summary>
    public static int Column(float[] row, int draw)
    {
        float left = draw;
        for (int i = 0; i < row.Length; i++)
            if ((left -= row[i]) <= 0)
                return i;
        return -1;
    }

    public static int Column(float[] row) => Column(row, Draw());
}
