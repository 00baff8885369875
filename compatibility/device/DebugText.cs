using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>An interpolated string that is only built while the log is on.</summary>
[InterpolatedStringHandler]
public ref struct DebugText(int literalLength, int formattedCount, out bool isOn)
{
    DefaultInterpolatedStringHandler _text = (isOn = Debug.DebugLogEnabled) ? new(literalLength, formattedCount) : default;

    public void AppendLiteral(string text) => _text.AppendLiteral(text);

    public void AppendFormatted<T>(T value) => _text.AppendFormatted(value);

    public void AppendFormatted<T>(T value, string format) => _text.AppendFormatted(value, format);

    internal string Take() => _text.ToStringAndClear();
}
