namespace Clankdown.Game;

/// <summary>The character who gives a list of tasks. It speaks when the list is first opened, when it is done, and while rewards can be collected.</summary>
public sealed class QuestGiver
{
    const string GuideTalks = "Orlyne-Vaskeri", GuideSmiles = "Orlyne-Vaskeri_2";
    const string ClaimLine = "quest_claim_text";
    const int ClaimLines = 4;

    readonly TweenPosition _way;
    readonly TweenAlpha _textBox;
    readonly Label _line;
    readonly Sprite _guide, _foreman, _sign;

    public QuestGiver(Node menu)
    {
        _way = menu.Find<TweenPosition>("npc");
        _textBox = menu.Find<TweenAlpha>("textbox");
        _line = menu.Find<Label>("dailogue");
        _guide = menu.Find<Sprite>("NPC_image");
        _foreman = menu.Find<Sprite>("Sentinent_image");
        _sign = _foreman.Node.Find<Sprite>("sign");
        _way.Finished = ShowTextBox;
        _way.Reset();         // out of the screen
        _textBox.Node.On = false;
    }

    /// <summary>Comments on a list that has opened.</summary>
    /// <param name="isPayWaiting">Whether any reward can be collected, including that of the exhibition.</param>
    public void Talk(QuestSet set, bool isPayWaiting)
    {
        int due = set.NoOfQuestsWaitingForClaim;
        Say("");
        if (!Prefs.GetBool($"{Key(set)}_intro"))
        {
            SayOnce(set, "_intro", GuideTalks);
            CountBeginning(set);
        }
        else if (due > 0)
        {
            if (due < set.QuestList.Count(quest => !quest.IsCompleted) || Prefs.GetBool($"{Key(set)}_outro"))
                Say($"{ClaimLine}{Variety.OneOf(ClaimLines)}", GuideSmiles);
            else
                SayOnce(set, "_outro", GuideSmiles);
        }
        else if (isPayWaiting)
        {
            Say("ui_exhibition_pay", GuideTalks);
        }
        Enter();
    }

    /// <summary>Called when the last task of a list was skipped.</summary>
    public void SayGoodbye(QuestSet set)
    {
        Say("");
        if (!Prefs.GetBool($"{Key(set)}_outro"))
            SayOnce(set, "_outro", GuideSmiles);
        Enter();
    }

    /// <summary>Called when nothing is left to collect: whoever has asked for it leaves.</summary>
    public void StopAsking()
    {
        if (_line.Term?.StartsWith(ClaimLine, StringComparison.Ordinal) == true)
            Leave();
    }

    public void Leave()
    {
        _textBox.PlayReverse();
        _way.PlayReverse();
    }

    static string Key(QuestSet set) => $"Quest_{set.Section}_{set.Id}";

    /// <summary>Says a line that each list has only once, by the character who gave the list.</summary>
    void SayOnce(QuestSet set, string which, string guide)
    {
        string key = Key(set) + which;
        Prefs.Set(key, true);
        if (QuestSystem.Instance.GetQuestSection(set.Section)!.IsForemans(set))
            Say(key, foreman: set.Section);
        else
            Say(key, guide);
    }

    /// <param name="foreman">The works whose foreman speaks, from 0.</param>
    void Say(string term, string? guide = null, int? foreman = null)
    {
        _line.Term = term;
        _guide.Node.On = guide != null;
        _foreman.Node.On = foreman != null;
        _guide.Name = guide ?? "";
        if (foreman is { } works)
            (_foreman.Name, _sign.Name) = (Foremen.GroundOf(works), Foremen.SignOf(works));
    }

    void Enter()
    {
        if (_line.Text == "")
            return;

        _way.PlayForward();
        MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
    }

    void ShowTextBox()
    {
        if (!_way.Forward)
            return;

        _textBox.Node.On = true;
        _textBox.PlayForward();
    }

    static void CountBeginning(QuestSet set)
    {
        Statistics.Note("Quest_Active", Career.Playing, Key(set));
        if (set.Id == 2)
            Statistics.Note("FTUE", "Quest_2_Notification");
    }
}
