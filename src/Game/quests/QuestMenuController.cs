namespace Clankdown.Game;

/// <summary>The panel of the tasks, over the menu.</summary>
public sealed class QuestMenuController : Component
{
    /// <summary>The panel of the loaded menu.</summary>
    public static QuestMenuController? instance => Node.Named(nameof(QuestMenuController))?.Get<QuestMenuController>();

    /// <summary>The panel has opened by itself.</summary>
    public static bool bAutoOpenPaneActivated => false;

    /// <summary>Reads a reward's text; none when it is no reward.</summary>
    public static QuestRewardData? ProcessQuestRewardData(string reward) => null;

    public bool AnyPanelOpened() => false;

    public void ClosePanelOnBackKey() { }

    public void ShowQuestMenuButton() { }

    public void HideQuestMenuButtion() { }
}
