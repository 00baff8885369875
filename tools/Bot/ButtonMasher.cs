using System.Globalization;
using System.Text.RegularExpressions;

namespace Clankdown.Bot;

/// <summary>A player who presses the same keys again and again, whatever the rival does. None of them should win often.</summary>
/// <param name="Keys">Pressed in turn. A guard is held until the next key.</param>
/// <param name="Gap">Steps from key to key.</param>
public sealed partial record ButtonMasher(Key[] Keys, int Gap = 10)
{
    const int Stroke = 2;           // steps that a key is held

    /// <summary>Presses the keys in random order.</summary>
    public bool IsRandom { get; init; }

    /// <summary>Plays quick-time events as a practised player does.</summary>
    public bool FollowsArrows { get; init; }

    /// <summary>Parses its keys. "JJJ1..@5+": these keys in turn, one every 5 steps, with quick-time events (+); a point is a pause. "JKL?": these keys in random order.</summary>
    public static ButtonMasher Read(string text)
    {
        if (Form().Match(text) is not { Success: true } form)
            throw new FormatException($"'{text}' is neither a player nor the keys of a button masher, such as JJJ1 (in turn), "
                + "JJJ1@5 (one every 5 steps; at least 3) or JJJ1@5+ (and follows the arrows). "
                + $"The players are: {string.Join(", ", Players.People.Keys)}");

        Key[] keys = [.. form.Groups["keys"].Value.Select(KeyOf)];
        ButtonMasher masher = new(keys) { IsRandom = form.Groups["any"].Success, FollowsArrows = form.Groups["arrows"].Success };
        return form.Groups["gap"] is { Success: true } gap ? masher with { Gap = int.Parse(gap.Value, CultureInfo.InvariantCulture) } : masher;
    }

    /// <summary>A point stands for a key that does nothing.</summary>
    static Key KeyOf(char sign)
    {
        if (sign == '.')
            return Key.T;
        return Enum.Parse<Key>(char.IsDigit(sign) ? $"Digit{sign}" : $"{sign}");
    }

    public Hands Play(int step, Random chance, ref Key key)
    {
        int within = step % Gap, turn = step / Gap;
        if (within == 0)
            key = IsRandom ? Keys[chance.Next(Keys.Length)] : At(turn);
        bool isDown = within < Stroke || key == FightKeys.Guard && (within < Gap - Stroke || At(turn + 1) == FightKeys.Guard);
        return isDown ? new Hands(Keys: [key]) : default;
    }

    Key At(int turn) => Keys[turn % Keys.Length];

    [GeneratedRegex(@"^(?<keys>[JKLQE1-4.]+)(?<any>\?)?(@(?<gap>[3-9]|[1-9]\d{1,2}))?(?<arrows>\+)?$")]
    private static partial Regex Form();
}
