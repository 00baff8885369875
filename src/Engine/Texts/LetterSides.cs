namespace Clankdown.Engine;

/// <summary>For kerning: the white space between a letter's ink and its box on both sides, in bands from the descenders up.</summary>
sealed class LetterSides
{
    public const int Bands = 30;
    public const int FirstWithInk = 5;                   // the band of the baseline
    public const float Far = 9;                          // no ink in a band

    const float Lowest = -0.175f, Step = 0.04f, Size = 60;

    public readonly float[] Left = new float[Bands], Right = new float[Bands];

    public LetterSides(LetterShape shape)
    {
        (Low, High) = (Bands, -1);
        for (int band = 0; band < Bands; band++)
        {
            float left = float.MaxValue, right = float.MinValue;
            foreach (PenStroke stroke in shape.Strokes)
                if (stroke.At((Lowest + Step * band) * Size) is { } ink)
                {
                    left = MathF.Min(left, ink.Left);
                    right = MathF.Max(right, ink.Right);
                }
            if (left > right)
            {
                Left[band] = Right[band] = Far;
                continue;
            }
            Left[band] = MathF.Max(0, left) / Size;
            Right[band] = MathF.Max(0, shape.Width - right) / Size;
            Low = Math.Min(Low, band);
            High = band;
        }
    }

    public int Low { get; }

    public int High { get; }

    public static LetterSides Of(Letter letter, FontWeight weight) => new(new LetterShape(letter, weight with { Slant = 0 }, Size, whole: false));
}
