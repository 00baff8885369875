using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Rules;

/// <summary>Save migration: the record of a task once had ten fields, among them all that its row of the table says.</summary>
static class OlderTaskRecord
{
    const string Separator = "!!!";

    /// <summary>Writes the record of a task as it is today, if it is an older one.</summary>
    public static void Renew(string key)
    {
        if (Prefs.GetText(key).Split(Separator) is not [_, _, _, _, var number, var progress, var asked, _, _, var counts]
            || SavedRecord.Member<Quest.QuestState>(number) is not { } state)
            return;

        if (state == QuestInActive && Strings.ToFloat(progress) >= 1)       // in other works than the player's
            state = QuestWaitingForClaim;
        string[] words = asked.Split(';');                  // "QTE_SP_Damage:0.6;Any;>=;2", "Buy;silver;1"
        string counted = $"{words[0].Split(':')[0]};{words.ElementAtOrDefault(1)}";
        Prefs.Set(key, string.Join(SavedRecord.Separator, state, counted, string.Join(':', CountsOf(counts))));
    }

    /// <summary>Limits stood among the counts: "25:10:0:0" is 10 of 25.</summary>
    internal static int[] CountsOf(string text) =>
        text.Split(':') is [_, var done, _, var fights, .. var more] ? [.. more.Prepend(fights).Prepend(done).Select(Strings.ToInt)] : [];
}
