namespace Clankdown.Engine;

/// <summary>
/// Font hinting: where the letters' grid lies at a pixel size, baseline at 0 and y up.
/// The edges of horizontal strokes and the left edges of stems fall between two pixels, so small text stays sharp.
/// </summary>
readonly struct LetterGrid
{
    const float Unit = 0.070f;
    const float Smooth = 48;                     // from this font size on, single points are no longer rounded

    readonly float _size, _capital, _x, _descent;
    readonly bool _whole;

    public LetterGrid(FontWeight weight, float size, bool whole)
    {
        _size = size;
        _whole = whole && size < Smooth;
        Pen = weight.Stem * size;
        Thick = MathF.Max(whole ? 1 : 0, Pen * weight.Contrast);
        _capital = Height(Typeface.Capital);
        _x = Height(Typeface.Small);
        _descent = Height(Typeface.Descent);

        float Height(float share) => whole ? MathF.Round(share * size) : share * size;
    }

    public float Pen { get; }

    /// <summary>How high a level stroke is: the pen is flatter than it is wide.</summary>
    public float Thick { get; }

    public float UnitSize => Unit * _size;

    public float CapitalHeight => _capital;

    public float SmallHeight => _x;

    public float X(float x)
    {
        float at = x * UnitSize;
        return (_whole ? MathF.Round(at) : at) + Pen / 2;
    }

    public float Y(float y)
    {
        float at = y switch
        {
            <= 0 => Thick / 2 + y / 3 * _descent,
            <= 7 => Thick / 2 + y / 7 * (_x - Thick),
            <= 10 => _x - Thick / 2 + (y - 7) / 3 * (_capital - _x),
            _ => _capital - Thick / 2 + (y - 10) * UnitSize,
        };
        return _whole ? MathF.Round(at + Thick / 2) - Thick / 2 : at;
    }
}
