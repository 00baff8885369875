namespace Clankdown.Game;

/// <content>The free fight of the day.</content>
public sealed partial class QuestMenuController
{
    DailyExhibitionQuestItem? m_DailyExhibitionQuestItem;

    static bool IsExhibitionDue => false;

    /// <summary>The tile of the daily exhibition, for whoever shows it; a new one if the last has gone.</summary>
    public DailyExhibitionQuestItem NewGetQuestDailyExhibition()
    {
        if (m_DailyExhibitionQuestItem is not { Alive: true })
        {
            Node tile = Content.Make("Prefabs/landing_screen/mode_3", Node)!;
            m_DailyExhibitionQuestItem = tile.Get<DailyExhibitionQuestItem>() ?? tile.Add<DailyExhibitionQuestItem>();
            tile.On = false;
        }
        return m_DailyExhibitionQuestItem;
    }
}
