namespace Clankdown.Game;

/// <summary>The panel of the tasks, over the menu.</summary>
public sealed class QuestMenuController : Component
{
    DailyExhibitionQuestItem? _exhibition;

    /// <summary>The panel of the loaded menu.</summary>
    public static QuestMenuController? instance => Node.Named(nameof(QuestMenuController))?.Get<QuestMenuController>();

    /// <summary>The panel has opened by itself.</summary>
    public static bool bAutoOpenPaneActivated => false;

    /// <summary>Reads a reward's text; none when it is no reward.</summary>
    public static QuestRewardData? ProcessQuestRewardData(string reward) => null;

    /// <summary>Opens the tasks of a works.</summary>
    public void OpenQuestPanel(int tier = -1) => LaterScreen.Tell("ui_mode_quests");

    /// <summary>The tile of the daily exhibition, for whoever shows it; a new one if the last has gone.</summary>
    public DailyExhibitionQuestItem NewGetQuestDailyExhibition()
    {
        if (_exhibition is not { Alive: true })
        {
            Node tile = Content.Make("Prefabs/landing_screen/mode_3", Node)!;
            _exhibition = tile.Get<DailyExhibitionQuestItem>() ?? tile.Add<DailyExhibitionQuestItem>();
            tile.On = false;
        }
        return _exhibition;
    }

    public bool AnyPanelOpened() => false;

    public void ClosePanelOnBackKey() { }

    /// <summary>All quests of a set wait to be claimed.</summary>
    public bool isThisSetReadyToClaimed(QuestSet? set, int tier) => false;

    public void AutoOpenQuestPanel() { }

    public void ShowQuestMenuButton() { }

    public void HideQuestMenuButtion() { }
}
