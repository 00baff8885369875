namespace Clankdown.Game;

/// <summary>Finds an exhibition for every day.</summary>
public sealed partial class DailyExhibitionSystem : Component
{
    public Exhibition? currentExhibition;

    public static DailyExhibitionSystem instance => One<DailyExhibitionSystem>("DailyExhibitionSystem", survives: true);
}
