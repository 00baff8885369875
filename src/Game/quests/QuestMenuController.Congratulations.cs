/*
 * Closes a finished list and shows what comes after it. LoadCongratulationsPanel praises the
 * player inside the list, waits, and lets LeaveDoneList close it and pick the next step: the tier
 * panel if the whole section is done, otherwise the list again. ShowSection fills that panel for
 * finished and locked tiers alike, and QuestCompletedCongralutionsPanelOpened runs after it slides
 * either way.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>
/// When a list is done, the next one follows. When all lists of a tier are done, a panel says so. The same panel explains locked tiers.
/// </content>
public sealed partial class QuestMenuController
{
    const float SecondsToRead = 2;

    public void LoadCongratulationsPanel()
    {
        _comesByItself = false;
        if (!_list.IsShown)
            return;                 // the player has closed it meanwhile

        // With the whole section done, this praise is left out, because the tier panel follows.
        if (!IsWorksDone)
            Congratulate();
        After(SecondsToRead, LeaveDoneList);
    }

    public void OpenQuestCompletedCongralutionsPanel() => _message.Open();
    public void CloseuestCompletedCongralutionsPanel() => _message.Close();

    void Congratulate()
    {
        Node panel = Node["congratulation_panel"];
        panel.On = true;
        foreach (string effect in (string[])["congratulation_vfx", "congratulation_vfx_loop"])
            panel[effect].On = true;
        if (Content.Make("Prefabs/quest_congrats_txt", panel) is { } text)
        {
            // StopCongratulating finds the text by this name to destroy it, so that repeated
            // praise does not pile up copies.
            text.Name = "quest_congrats_txt";
            text.Position = Vector3.Zero;
            text.Find<Label>("text").Text = Texts.Of("quest_set_completed_text");
        }
        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        if (QuestSystem.OnGoingSection is { } section)
            WriteInfo(_questInfo, section, ListsText);
    }

    void StopCongratulating()
    {
        Node panel = Node["congratulation_panel"];
        panel.On = false;
        panel.Find("quest_congrats_txt")?.Destroy();
    }

    /// <summary>
    /// Without a set the section asked for is -1; a section that is not found counts as not done.
    /// </summary>
    bool IsWorksDone => QuestSystem.Instance.GetQuestSection(_set?.Section ?? -1)?.IsCompleted == true;

    void LeaveDoneList() => CloseAll(next: IsWorksDone ? OpenSectionCompletedCongatsPanel : ShowList);

    void OpenSectionCompletedCongatsPanel()
    {
        if (QuestSystem.OnGoingSection is not { } section)
            return;

        ShowSection(section, DoneText(section));
        // Has to follow ShowSection, which writes ListsText into the same _completedInfo.
        WriteInfo(_completedInfo, section, Texts.Of("quest_text"));
    }

    void ShowSection(QuestSection section, string message, bool isLocked = false)
    {
        // Set before the panel opens, because the handler for the end of the slide reads it to
        // keep the looping effect off for a locked tier.
        _tierLocked = isLocked;
        _message.Node.Search<Label>("congrats_txt").Text = message;
        WriteInfo(_completedInfo, section, ListsText);
        OpenQuestCompletedCongralutionsPanel();
        ShowBackdrop();
    }

    /// <summary>Lets the panel grow to the height of the list when it has slid in, and makes it small again when it has slid out.</summary>
    internal void AnimateSectionCompletedPanelBg(bool expand)
    {
        foreach (TweenHeight part in _message.Node.All<TweenHeight>(off: true))
        {
            // Reset alone brings the part back to its start at once; only growing is animated.
            part.Reset();
            if (expand)
                part.PlayForward();
        }
    }

    void QuestCompletedCongralutionsPanelOpened(bool isIn)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        EnableTouchControl();
        _message.Node["congratulation_vfx_loop"].On = isIn && !_tierLocked;
        AnimateSectionCompletedPanelBg(isIn);
        TweenScale info = _completedInfo.Own<TweenScale>();
        if (isIn)
        {
            MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
            info.PlayForward();
            return;
        }
        info.PlayReverse();
        // The backdrop stays if the list is still shown behind the panel.
        _backdrop.On = _list.IsShown;
    }
}
