namespace Clankdown.Game;

/// <summary>The exhibition of the day while the menu is open: updates its tile, and replaces one exhibition by the next.</summary>
public sealed class ExhibitionOfTheDay : Component
{
    DailyExhibitionQuestItem? _tile;

    /// <summary>Creates a new tile if the last one was destroyed.</summary>
    public DailyExhibitionQuestItem Tile
    {
        get
        {
            if (_tile is not { Alive: true })
                _tile = MakeTile();
            return _tile;
        }
    }

    protected override void OnEnable() => Hear(Exhibition.Changed, Follow);

    DailyExhibitionQuestItem MakeTile()
    {
        Node tile = Content.MakePart("screens/parts/landing_screen/mode_3", Node);
        DailyExhibitionQuestItem item = tile.Add<DailyExhibitionQuestItem>();
        tile.On = false;
        return item;
    }

    /// <summary>When one is over, the same day has another, but not for free.</summary>
    void Follow(Exhibition exhibition)
    {
        if (exhibition.IsOver)
            DailyExhibitionSystem.instance.SetupNext();
        if (exhibition.IsActive || exhibition.IsInPrepone)
            Tile.UpdateDailyExhibitionQuest();
    }
}
