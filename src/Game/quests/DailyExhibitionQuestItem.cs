namespace Clankdown.Game;

/// <summary>The tile of the daily exhibition.</summary>
public sealed partial class DailyExhibitionQuestItem : Component
{
    /// <summary>Shows the exhibition as it stands.</summary>
    public void UpdateDailyExhibitionQuest()
    {
        Label description = Node.Find<Label>("MainDescription");
        description.Node.On = true;
        description.Term = "comingsoon_text";
    }

    [Press("MainButton")]
    void Open() => LaterScreen.Tell("daily_exhibition");
}
