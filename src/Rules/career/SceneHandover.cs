namespace Clankdown.Rules;

/// <summary>What one scene passes on to the next.</summary>
public static class SceneHandover
{
    extension(Globals)
    {
        /// <summary>The scene that the loading scene opens next.</summary>
        public static ref string NextLeveltoLoad => ref App.State<Data>().Scene;
        public static ref eGameModes CurrentGameMode => ref App.State<Data>().Mode;
        public static ref eFightEndStatus m_eFightEndStatus => ref App.State<Data>().FightEnd;
        public static ref int m_LastTierCompleted => ref App.State<Data>().BeatenTier;
        public static ref int m_LastLadderCompleted => ref App.State<Data>().BeatenLadder;
        public static ref int m_LastFightCompleted => ref App.State<Data>().BeatenFight;
    }

    sealed class Data
    {
        public string Scene = "Trailer";
        public eGameModes Mode;
        public eFightEndStatus FightEnd;
        public int BeatenTier;
        public int BeatenLadder;
        public int BeatenFight;
    }
}
