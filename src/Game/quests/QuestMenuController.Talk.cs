/*
 * Chooses what the giver of a list says and moves the speaker in and out. ShowNPCPanel takes the
 * first case that applies, Say sets the line and the picture, and ShowSpeaker slides the panel in
 * only if there is a line. The text box follows when that slide ends. Prefs entries under SetKey
 * remember which intro and outro were heard. FindSpeakers must run first, since it fills the
 * fields that the others use.
 */
namespace Clankdown.Game;

/// <content>Who gives a list of tasks says a line: when it is first opened, when it is done, and while something waits to be collected.</content>
public sealed partial class QuestMenuController
{
    const string Guide = "Cassy", GuideTalks = "Orlyne-Vaskeri", GuideSmiles = "Orlyne-Vaskeri_2";
    const int ClaimLines = 4;

    /// <summary>
    /// The order matters, because picture names come from the index: "Sapphire" at 1 gives
    /// "ai_card_bg_02" and "ai_portrait_1". The 0 in the first name is fixed, so a tenth entry
    /// would give "ai_card_bg_010".
    /// </summary>
    static readonly string[] Foremen =
        ["Louie Cipher", "Sapphire", "The Puppeteer", "Vermaxis", "Fate Lord", "D'Artagnan", "The Dragon", "Omni Boss", "LU-Cipher"];

    PlayTween _speaker = null!, _textBox = null!;
    Label NPC_Dialoguetext = null!;
    Sprite NPC_image = null!, Sentinent_image = null!, _sign = null!;

    /// <summary>The ground on which a foreman's sign stands; empty for anybody else.</summary>
    public static string GetNPCName(string name) => Array.IndexOf(Foremen, name) is >= 0 and var foreman ? $"ai_card_bg_0{foreman + 1}" : "";

    public void ShowNPCPanel()
    {
        // Clears the last line, so that ShowSpeaker brings nobody in if no case below applies.
        Say("");
        if (!Globals.IsFTUEActive && !Globals.IsFreshGameInstall && Globals.DailyExhibitionFtueShown == 0)
        {
            Globals.DailyExhibitionFtueShown = 1;
            Say(Texts.Of("daily_exhibition_ftue_dailogue"), GuideTalks);
        }
        else if (!Prefs.Has($"{SetKey}_intro"))
        {
            SayOnce("_intro", GuideTalks);
            // Tied to the intro, so the beginning of a list is counted once, when its intro is
            // first said.
            CountBeginning();
        }
        else if (CountDue() is > 0 and var due)
        {
            // With 3 tasks open and 1 due, a random claim line from 1 to 4 is said. With 2 open
            // and both due, the outro comes first, and claim lines on later visits.
            if (due < CountOpen() || Prefs.Has($"{SetKey}_outro"))
                Say(Texts.Of($"quest_claim_text{App.Current.Random.Next(1, ClaimLines + 1)}"), GuideSmiles);
            else
                SayOnce("_outro", GuideSmiles);
        }
        else if (CountBadge() > 0)          // the number on the button counts the exhibition, too
        {
            Say(Texts.Of("ui_exhibition_pay"), GuideTalks);
        }
        ShowSpeaker();
    }

    /// <summary>The last task was skipped.</summary>
    public void ShowQuestOutroText()
    {
        Say("");
        if (IsListShown && !Prefs.Has($"{SetKey}_outro"))
            SayOnce("_outro", GuideSmiles);
        ShowSpeaker();
    }

    /// <summary>
    /// Section 1 and set 2 give "Quest_1_2". With "_intro" or "_outro" added, it is both the Prefs
    /// key and the text key.
    /// </summary>
    string SetKey => string.Format(Globals.ci, "Quest_{0}_{1}", m_SectionId, m_SetId);

    static int CountDue() => Globals.CurrentQuestListInfo.Count(quest => quest.IsWaitingForClaim);
    static int CountOpen() => Globals.CurrentQuestListInfo.Count(quest => !quest.IsCompleted);

    void FindSpeakers()
    {
        _speaker = Node.Search<PlayTween>("NPC_CharacterPanel");
        _speaker.Finished = NPC_CharacterAppeared;
        _textBox = Node.Search<PlayTween>("textbox");
        NPC_Dialoguetext = Node.Search<Label>("dailogue");
        (NPC_image, Sentinent_image) = (Node.Search<Sprite>("NPC_image"), Node.Search<Sprite>("Sentinent_image"));
        _sign = Sentinent_image.Node.Find<Sprite>("sign");
        _textBox.Node.On = false;
    }

    /// <summary>A line that each player hears once a list, from the one who gave it.</summary>
    void SayOnce(string which, string guide)
    {
        Prefs.Set(SetKey + which, 1);
        string giver = QuestSystem.Instance.GetQuestSet(m_SectionId, m_SetId)?.NPCName ?? "";
        // The picture passed in is used only if the giver is Guide; any other giver is shown as a
        // foreman.
        if (giver == Guide)
            Say(Texts.Of(SetKey + which), guide);
        else
            Say(Texts.Of(SetKey + which), foreman: giver);
    }

    void Say(string line, string? guide = null, string? foreman = null)
    {
        NPC_Dialoguetext.Text = line;
        (NPC_image.Node.On, Sentinent_image.Node.On) = (guide != null, foreman != null);
        (NPC_image.Name, Sentinent_image.Name, _sign.Name) = (guide ?? "", GetNPCName(foreman ?? ""), $"ai_portrait_{Array.IndexOf(Foremen, foreman)}");
    }

    void ShowSpeaker()
    {
        if (NPC_Dialoguetext.Text == "")
            return;
        _speaker.Play(true);
        Globals.PlayMenuSound(eSoundName.X5_sfx_reward_popup);
    }

    void HideSpeaker()
    {
        // Drops a delayed ShowNPCPanel, which would otherwise bring the speaker back after the
        // hiding.
        Cancel(ShowNPCPanel);
        _textBox.Play(false);
        _speaker.Play(false);
    }

    void NPC_CharacterAppeared()
    {
        // The text box opens only after the slide in, not after the slide out.
        if (!_speaker.Forward)
            return;
        _textBox.Node.On = true;
        _textBox.Play(true);
    }

    /// <summary>
    /// During the tutorial only set 2 is counted, under its own event.
    /// </summary>
    void CountBeginning()
    {
        if (!Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("Quest_Active", $"{Career.Place};{SetKey}");
        else if (m_SetId == 2)
            QNPluginsManager.SendAnalyticsEvent("FTUE", "Quest_2_Notification");
    }
}
