/*
 * Turns the words of one line of a movement into typed values, holding no state beyond read-only
 * word tables. CheckForm comes first: it looks only at the verb and the number and kind of words
 * after it. Strike, Channel, Numbers and Color then convert the values, and Strike indexes its
 * words without looking at their count, so it needs a line that passed. Channel returns a flat
 * array laid out like the goal structs of Posture. Mistakes found here are thrown as
 * FormatException.
 */
using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Parses the words of one line: a blow, a place, a channel of the body. docs/moves.md explains them.</summary>
static class MovementWords
{
    const float MostTurned = 90, MostBent = 45;         // degrees that the head, and each bone of the spine, can turn
    /// <summary>
    /// Limits each number of a hand's line, the elbow included, not the distance that they add up
    /// to.
    /// </summary>
    const float LongestReach = 2;                       // in arms

    /// <summary>Words that stand for a 1, and its index in HipGoal, FootGoal or HandGoal.</summary>
    static readonly Dictionary<string, int> Switches = new() { ["lie"] = 3, ["aim"] = 4, ["drag"] = 5, ["body"] = 5, ["floor"] = 6 };

    static readonly string[] Eases = ["hit", "out", "linear"], Builds = ["loop", "light", "heavy"], Blows = ["foot", "weapon", "prop", "both", "back"];
    /// <summary>
    /// A new verb needs an entry here and a pattern in CheckForm. With the entry alone, all its
    /// lines are refused; with neither, they pass unchecked.
    /// </summary>
    static readonly string[] Verbs =
    [
        "pose", "way", "then", "trail", "draw", "clip", "frame", "strike", "sound", "shake", "slow", "coat", "effect", "camera", "prop",
    ];

    /// <summary>Throws unless the line has the form that its first word asks for: a word too many is usually a typo.</summary>
    public static void CheckForm(string[] words)
    {
        // The last arm catches two cases. "slow 3" fits no pattern but starts with a known verb,
        // so it fails; "foot L 0 0 0 0 0" starts with no verb, so it passes and is left to
        // Channel. There must be at least one word.
        bool isWhole = words switch
        {
            ["pose", _] or ["pose", _, "like", _] or ["way", _] or ["then", _, _] or ["trail" or "draw", _, _] => true,
            ["clip", _, .. var options] => options.All(Builds.Contains),
            ["frame", _, .. var how] => IsFrame(how),
            ["strike", _, "L" or "R", _, _, .. var options] => options.All(Blows.Contains),
            ["sound" or "shake", _] or ["slow", _, _] or ["coat", _, _, _] => true,
            ["effect", _, ..] or ["camera" or "prop", _, ..] => true,
            _ => !Verbs.Contains(words[0]),
        };
        if (!isWhole)
            throw new FormatException($"\"{string.Join(' ', words)}\" has a word that is missing, unknown or too many (docs/moves.md)");
    }

    // [ease] [hold | like POSE]
    static bool IsFrame(string[] how)
    {
        // The ease is cut off first, so "hit like guard" is judged as "like guard". An ease after
        // "hold" fails.
        if (how.Length > 0 && Eases.Contains(how[0]))
            how = how[1..];
        return how is [] or ["hold"] or ["like", _];
    }

    // strike FRAME L|R head|chest|belly light|medium|heavy [foot|weapon|prop] [both] [back]
    public static Strike Strike(string[] words)
    {
        // If a line names several weapons, the first match in this order wins: prop, foot, weapon.
        // A fist needs no word.
        StrikeWith with = words.Contains("prop") ? StrikeWith.Prop
            : words.Contains("foot") ? StrikeWith.Foot
            : words.Contains("weapon") ? StrikeWith.Weapon
            : StrikeWith.Fist;
        int target = words[3] switch
        {
            "head" => Rig.Head,
            "chest" => Rig.Chest,
            "belly" => Rig.Belly,
            _ => throw new FormatException($"no target '{words[3]}'"),
        };
        int stop = words[4] switch
        {
            "light" => 2,
            "medium" => 3,
            "heavy" => 4,
            _ => throw new FormatException($"no strength '{words[4]}'"),
        };
        string[] options = words[5..];
        return new Strike(Numeral.Read(words[1]), Side(words, 2), with, target, stop, options.Contains("both"), options.Contains("back"));
    }

    public static (int Channel, float[] Value) Channel(string[] words)
    {
        // Everything before the first number is the name, which may have several words. A switch
        // can therefore not come first: "root lie 0.2" would look for a bone called "root lie".
        int first = Array.FindIndex(words, word => Numeral.TryRead(word, out _));
        if (first < 1)
            throw new FormatException("needs a name, then numbers");

        string name = string.Join(' ', words[..first]);
        int channel = name switch
        {
            "root" => Posture.HipChannel,
            "foot L" => Posture.FootChannel,
            "foot R" => Posture.FootChannel + 1,
            "hand L" => Posture.HandChannel,
            "hand R" => Posture.HandChannel + 1,
            _ => Rig.Find(name),
        };
        // Channels are numbered bones, hips, feet, hands, so hands must be ruled out before a
        // channel counts as a foot.
        bool isHand = channel >= Posture.HandChannel, isFoot = !isHand && channel >= Posture.FootChannel;
        float most = name switch
        {
            "Neck" or "Head" => MostTurned,
            "Spine" or "Spine1" or "Spine2" => MostBent,
            _ => isHand ? LongestReach : float.MaxValue,
        };
        float[] value = new float[Posture.Width];
        int next = 0;
        foreach (string word in words[first..])
        {
            // A switch fills its own place and leaves the count of numbers alone, except "lie": in
            // "root 0 0.1 0 lie 0.2" it sets value[3] to 1 and moves on, so that 0.2 lands in
            // value[4], LieHeight.
            if (Switches.TryGetValue(word, out int place))
            {
                value[place] = 1;
                if (word == "lie")
                    next = place + 1;                           // its height may follow
                continue;
            }
            if (next == value.Length)
                throw new FormatException($"more than {value.Length} numbers");
            value[next] = Numeral.Read(name, word, most);
            next++;
        }
        // A foot needs all fields before Drag, a hand those up to Elbow, and hips or a bone just
        // x, y and z.
        int needed = isFoot ? 5 : isHand ? 4 : 3;
        if (next < needed)
            throw new FormatException($"{name} needs {needed} numbers");

        if (isHand)
        {
            // This is a view of the same array, so setting Reach writes value[7], over any number
            // given there. Side 0.6, Up 0 and Forward 0.8 give 1.
            ref HandGoal hand = ref Posture.As<HandGoal>(value);
            hand.Reach = new Vector3(hand.Side, hand.Up, hand.Forward).Length();
        }
        return (channel, value);
    }

    /// <summary>Reads up to this many numbers, and an easing after them, if there is one. Missing numbers are 0.</summary>
    public static (float[] At, string Ease) Numbers(string[] words, int count)
    {
        // A last word that starts with a letter is taken for the ease, so a mistyped number such
        // as "x1" is reported as an ease. For a count of 3, "1 2 hit" gives 1, 2, 0 and "hit".
        string ease = words.Length > 0 && char.IsLetter(words[^1][0]) ? words[^1] : "";
        if (ease is not ("" or "cut" or "hit" or "linear"))
            throw new FormatException($"no ease '{ease}'");

        float[] at = new float[count];
        int given = words.Length - (ease == "" ? 0 : 1);
        if (given > count)
            throw new FormatException($"more than {count} numbers");

        for (int i = 0; i < given; i++)
            at[i] = Numeral.Read(words[i]);
        return (at, ease);
    }

    /// <summary>
    /// Squaring each channel roughly converts a display colour to linear light: 0.5 becomes 0.25,
    /// while 0 and 1 stay.
    /// </summary>
    public static Vector3 Color(string hex)
    {
        Vector3 shown = Rgb.Read(hex).Color.AsVector3();
        return shown * shown;
    }

    /// <summary>
    /// Any word but "L" counts as right; CheckForm is what limits it to L or R.
    /// </summary>
    static int Side(string[] words, int at) => words[at] == "L" ? 0 : 1;
}
