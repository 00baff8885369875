namespace Clankdown.Rules;

/// <summary>Connects the career with its tasks: each tier has its own.</summary>
public static class CareerTasks
{
    extension(GameProgressionController career)
    {
        /// <summary>Changes to a tier, and to its tasks.</summary>
        public void LoadTierData(int tier)
        {
            if (tier == (int)TierDataLoader.Instance.CurrentTierInfo.m_eTierNumber)
                return;

            TierDataLoader.Instance.LoadLadderData(tier);
            QuestSystem.Instance.TurnTo(tier);
        }
    }
}
