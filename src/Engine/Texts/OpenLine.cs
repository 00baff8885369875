using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Word wrap: the line that is being filled. What no longer fits goes into the next one.</summary>
/// <param name="room">The longest line in pixels; 0: no line breaks.</param>
/// <param name="align">-1 left, 0 centred, 1 right.</param>
sealed class OpenLine(TextBlock block, float room, int align)
{
    readonly List<TextBlock.Sign> _signs = [];
    (int Signs, float X) _break;        // the last place where the line may end; none if Signs is 0

    /// <summary>Where the next character stands.</summary>
    public float X { get; set; }

    public void MayEndHere() => _break = (_signs.Count, X);

    public void Add(char sign, float width, FontWeight weight, Vector4? color)
    {
        if (room > 0 && X + width > room && _break.Signs > 0)
            Break();
        _signs.Add(new(sign, X, 0, weight, color));
        X += width;
    }

    public void End()
    {
        Put(_signs.Count, X);
        (X, _break) = (0, default);
    }

    void Break()
    {
        float from = _break.Signs < _signs.Count ? _signs[_break.Signs].X : X;
        Put(_break.Signs, _break.X);
        for (int i = 0; i < _signs.Count; i++)
            _signs[i] = _signs[i] with { X = _signs[i].X - from };
        X -= from;
        _break = default;
    }

    /// <summary>Moves the first characters into the block, as a line of their own.</summary>
    void Put(int count, float width)
    {
        float shift = MathF.Round(align < 0 ? 0 : align == 0 ? -width / 2 : -width);
        for (int i = 0; i < count; i++)
            block.Signs.Add(_signs[i] with { X = _signs[i].X + shift, Y = block.Height });
        _signs.RemoveRange(0, count);
        block.Width = MathF.Max(block.Width, width);
        block.Height += block.LineHeight;
    }
}
