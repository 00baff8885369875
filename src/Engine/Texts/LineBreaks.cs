namespace Clankdown.Engine;

/// <summary>Line breaking: where a line may end between two characters without a space.</summary>
static class LineBreaks
{
    const string NeverFirst = "　、。，．・：；？！）」』】》”’…ー～々％ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.:;?!)%";
    const string NeverLast = "（「『【《“‘([っ";

    /// <summary>
    /// After a hyphen and around Chinese characters. Korean keeps its words whole, and Japanese its phrases: they end with a mark,
    /// or where hiragana changes to other characters. A number stays with what it counts.
    /// </summary>
    public static bool MayBreak(char before, char c, Writing writing)
    {
        if (before == ' ' || char.IsAsciiDigit(before) || NeverFirst.Contains(c) || NeverLast.Contains(before))
            return false;
        if (writing == Writing.Japanese)
            return IsHiragana(before) && !IsHiragana(c) || "、。！？）」　".Contains(before);

        return IsFree(c) || IsFree(before) || before is '-' or '–' && char.IsLetter(c);
    }

    static bool IsFree(char c) => c is >= '\u2e80' and not (>= '\uac00' and <= '\ud7a3');

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309f';
}

/// <summary>The writing system of a language: how its characters are set.</summary>
public enum Writing { Western, Chinese, Japanese, Korean }
