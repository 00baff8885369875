using static Clankdown.Rules.eGameModifiers;

namespace Clankdown.Tools;

/// <summary>Whether a ladder's text tells of its special rules: nothing else does before the fight.</summary>
static class LadderCheck
{
    const int Rules = 3;

    /// <summary>What players read of each rule: one of these is part of the English text.</summary>
    static readonly Dictionary<eGameModifiers, string[]> Words = new()
    {
        [TEAM_INCREASE_SPP] = ["meters fill"],
        [COUNT_DOWN_TIMER] = ["minutes"],
        [PLAYER_TEAM_DECREASE_SPP] = ["don't fill your special meters"],
        [PLAYER_TEAM_TIMELY_LOSE_HEALTH] = ["health every second"],
        [PLAYER_TEAM_CANT_TAG_IN_TAG_OUT] = ["by itself every"],
        [PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE] = ["of your three sleeps"],
        [PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME] = ["bench stays shut"],
        [OPPONENT_TEAM_INCREASE_HEALTH_REGEN] = ["their bench"],
        [OPPONENT_TEAM_TIMELY_GAIN_HEALTH] = ["mends itself", "everything mends"],
        [OPPONENT_TEAM_HIDDEN] = ["bell", "you can't see who they are"],
        [OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE] = ["every hit you land"],
        [OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY] = ["only specials hurt them"],
        [OPPONENT_SPP_INCREASES] = ["their special meters fill", "their meters fill"],
        [PLAYER_DAMAGE_REDUCES] = ["hurt"],
        [FALLEN_STRENGTHEN_TEAM] = ["when one falls"],
        [OPPONENT_DAMAGE_INCREASE] = ["theirs too", "they hit"],
    };

    /// <summary>How the rivals of each works fight, in the words of ladders where others have learned from them.</summary>
    static readonly string[] Minds =
        ["one, two, three", "late, and heavy", "let go all at once", "never stop", "long", "they have an answer", "guard big swings", "save up for the third special"];

    public static void Find(DesignTables tables)
    {
        DataFile english = tables.Open("texts/English");
        Dictionary<string, Row> texts = english.Rows.DistinctBy(text => text["key"]).ToDictionary(text => text["key"]);
        foreach (Row ladder in tables["ladders"])
            for (int slot = 1; slot <= Rules; slot++)
                if (ladder.Enum($"modifier_{slot}", out eGameModifiers rule) && rule != NONE && texts.TryGetValue(TextOf(ladder), out Row? told))
                    Compare(ladder, $"modifier_{slot}", WordsOf(rule, (int)ladder.Number($"param_{slot}")), told, $"{english.Name}:{told.Line}");
    }

    public static string TextOf(Row ladder) => $"circuit_intro_text_{ladder["tier"]["Tier".Length..]}_{ladder["ladder"]["Ladder_".Length..]}";

    static void Compare(Row ladder, string field, string[] words, Row told, string place)
    {
        if (words.Length == 0)
            ladder.Wrong(field, ladder[field], "is a rule of which nobody knows how players are told (write it into LadderCheck.cs)");
        else if (!words.Any(word => told["text"].Contains(word, StringComparison.OrdinalIgnoreCase)))
            ladder.Wrong(field, ladder[field], $"is not told to players: the text at {place} should say \"{string.Join("\" or \"", words)}\"");
    }

    static string[] WordsOf(eGameModifiers rule, int works) =>
        rule == OPPONENT_TEAM_DIFFICULTY ? Minds.Skip(works).Take(1).ToArray() : Words.GetValueOrDefault(rule, []);
}
