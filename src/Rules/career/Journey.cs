namespace Clankdown.Game;

/// <content>What one scene hands on to the next.</content>
public static partial class Globals
{
    /// <summary>The scene that the loading scene opens next.</summary>
    public static ref string NextLeveltoLoad => ref App.State<Journey>().Scene;
    public static ref eGameModes CurrentGameMode => ref App.State<Journey>().Mode;
    public static ref string? m_strScreenBeforeIngame => ref App.State<Journey>().ScreenBeforeFight;
    public static ref eFightEndStatus m_eFightEndStatus => ref App.State<Journey>().FightEnd;
    /// <summary>The screen that the menu opens with after a fight.</summary>
    public static ref string MenuScreenToShow => ref App.State<Journey>().ScreenAfterFight;
    /// <summary>The part of the shop that a fight has opened.</summary>
    public static ref int gInAppScreen => ref App.State<Journey>().ShopPart;
    public static ref int m_LastTierCompleted => ref App.State<Journey>().BeatenTier;
    public static ref int m_LastLadderCompleted => ref App.State<Journey>().BeatenLadder;
    public static ref int m_LastFightCompleted => ref App.State<Journey>().BeatenFight;
    public static ref int consecutive_loss_count => ref App.State<Journey>().LossesInARow;
    /// <summary>Who leads the player at present: the menu or a fight.</summary>
    public static ref eController m_ActiveController => ref App.State<Journey>().Controller;

    /// <summary>An exhibition leads back to where it was found.</summary>
    internal static string ScreenAfterExhibition => m_strScreenBeforeIngame == MenuScreenNames.PREFIGHT_SCREEN ? MenuScreenNames.PREFIGHT_SCREEN : MenuScreenNames.LANDING_SCREEN;

    sealed class Journey
    {
        public string Scene = "Trailer";
        public eGameModes Mode;
        public string? ScreenBeforeFight;
        public eFightEndStatus FightEnd;
        public string ScreenAfterFight = "";
        public int ShopPart;
        public int BeatenTier;
        public int BeatenLadder;
        public int BeatenFight;
        public int LossesInARow;
        public eController Controller;
    }
}
