using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Rules;

/// <summary>Save migration: the record of a task once had ten fields, among them all that its row of the table says.</summary>
static class OlderTaskRecord
{
    const string Separator = "!!!";

    /// <summary>Leaves out what the table says. Any other text stays as it is.</summary>
    public static string Shorten(string text)
    {
        if (text.Split(Separator) is not [_, _, _, _, var number, var progress, var asked, _, _, var counts]
            || SavedRecord.Member<Quest.QuestState>(number) is not { } state)
            return text;

        if (state == QuestInActive && Strings.ToFloat(progress) >= 1)       // in other works than the player's
            state = QuestWaitingForClaim;
        string[] words = asked.Split(';');                  // "QTE_SP_Damage:0.6;Any;>=;2", "Buy;silver;1"
        string counted = $"{words[0].Split(':')[0]};{words.ElementAtOrDefault(1)}";
        return string.Join("|||", state, counted, string.Join(':', CountsOf(counts)));
    }

    /// <summary>Limits stood among the counts: "25:10:0:0" is 10 of 25.</summary>
    static int[] CountsOf(string text) =>
        text.Split(':') is [_, var done, _, var fights, .. var more] ? [.. more.Prepend(fights).Prepend(done).Select(Strings.ToInt)] : [];
}
