namespace Clankdown.Game;

/// <summary>The character who gives a list of tasks speaks: when it is first opened, when it is done, and while rewards wait.</summary>
public sealed class QuestGiver
{
    const string Guide = "Cassy", GuideTalks = "Orlyne-Vaskeri", GuideSmiles = "Orlyne-Vaskeri_2";
    const int ClaimLines = 4;

    static readonly string[] Foremen =
        ["Louie Cipher", "Sapphire", "The Puppeteer", "Vermaxis", "Fate Lord", "D'Artagnan", "The Dragon", "Omni Boss", "LU-Cipher"];

    readonly PlayTween _panel, _textBox;
    readonly Label _line;
    readonly Sprite _guide, _foreman, _sign;

    public QuestGiver(Node menu)
    {
        (_panel, _textBox) = (menu.Search<PlayTween>("NPC_CharacterPanel"), menu.Search<PlayTween>("textbox"));
        _line = menu.Search<Label>("dailogue");
        (_guide, _foreman) = (menu.Search<Sprite>("NPC_image"), menu.Search<Sprite>("Sentinent_image"));
        _sign = _foreman.Node.Find<Sprite>("sign");
        _panel.Finished = ShowTextBox;
        _textBox.Node.On = false;
    }

    /// <summary>The ground on which a foreman's sign stands; empty for anybody else.</summary>
    public static string GroundOf(string name) => Array.IndexOf(Foremen, name) is >= 0 and var foreman ? $"ai_card_bg_0{foreman + 1}" : "";

    /// <summary>Says what there is to say about a list that has opened.</summary>
    /// <param name="isPayWaiting">Whether the button of the tasks shows a number, which counts the exhibition, too.</param>
    public void Talk(QuestSet set, bool isPayWaiting)
    {
        Say("");
        if (!Globals.IsFTUEActive && !Globals.IsFreshGameInstall && Globals.DailyExhibitionFtueShown == 0)
        {
            Globals.DailyExhibitionFtueShown = 1;
            Say("daily_exhibition_ftue_dailogue", GuideTalks);
        }
        else if (!Prefs.Has($"{Key(set)}_intro"))
        {
            SayOnce(set, "_intro", GuideTalks);
            CountBeginning(set);
        }
        else if (Globals.CurrentQuestListInfo.Count(quest => quest.IsWaitingForClaim) is > 0 and var due)
        {
            if (due < Globals.CurrentQuestListInfo.Count(quest => !quest.IsCompleted) || Prefs.Has($"{Key(set)}_outro"))
                Say($"quest_claim_text{App.Current.Random.Next(1, ClaimLines + 1)}", GuideSmiles);
            else
                SayOnce(set, "_outro", GuideSmiles);
        }
        else if (isPayWaiting)
        {
            Say("ui_exhibition_pay", GuideTalks);
        }
        Enter();
    }

    /// <summary>The last task of a list was skipped.</summary>
    public void SayGoodbye(QuestSet set)
    {
        Say("");
        if (!Prefs.Has($"{Key(set)}_outro"))
            SayOnce(set, "_outro", GuideSmiles);
        Enter();
    }

    public void Leave()
    {
        _textBox.Play(false);
        _panel.Play(false);
    }

    static string Key(QuestSet set) => string.Format(Globals.ci, "Quest_{0}_{1}", set.Section, set.Id);

    /// <summary>A line that each player hears once per list, from the character who gave it.</summary>
    void SayOnce(QuestSet set, string which, string guide)
    {
        string key = Key(set) + which;
        Prefs.Set(key, 1);
        if (set.NPCName == Guide)
            Say(key, guide);
        else
            Say(key, foreman: set.NPCName);
    }

    void Say(string term, string? guide = null, string? foreman = null)
    {
        _line.Term = term;
        (_guide.Node.On, _foreman.Node.On) = (guide != null, foreman != null);
        (_guide.Name, _foreman.Name, _sign.Name) = (guide ?? "", GroundOf(foreman ?? ""), $"ai_portrait_{Array.IndexOf(Foremen, foreman)}");
    }

    void Enter()
    {
        if (_line.Text == "")
            return;

        _panel.Play(true);
        Globals.PlayMenuSound(eSoundName.X5_sfx_reward_popup);
    }

    void ShowTextBox()
    {
        if (!_panel.Forward)
            return;

        _textBox.Node.On = true;
        _textBox.Play(true);
    }

    static void CountBeginning(QuestSet set)
    {
        if (!Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("Quest_Active", $"{GameProgressionController.Instance.Place};{Key(set)}");
        else if (set.Id == 2)
            QNPluginsManager.SendAnalyticsEvent("FTUE", "Quest_2_Notification");
    }
}
