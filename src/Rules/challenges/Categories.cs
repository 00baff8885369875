namespace Clankdown.Rules;

/// <summary>The catalogue of challenges.</summary>
public sealed class Categories
{
    const string OpenKey = "ChallengeModeUnlock";

    public List<CCategory> m_categories = [];

    /// <summary>The ladder that unlocks challenges.</summary>
    public CareerPlace OpensAt = new(1, 1);

    public Categories()
    {
        foreach (Row row in Table.Rows("challenge_categories"))
            if (CCategory.Read(row) is { challenges.Count: > 0 } category)
                m_categories.Add(category);
    }

    /// <summary>Whether the player has come far enough for challenges.</summary>
    public static bool AreOpen => Prefs.GetBool(OpenKey);

    public static Categories Instance => App.State<Categories>();

    /// <summary>Unlocks the challenges once the player has come far enough; they stay unlocked. True at the moment when that happens.</summary>
    public bool Open()
    {
        if (AreOpen || Career.Reached < OpensAt)
            return false;

        Prefs.Set(OpenKey, true);
        return true;
    }

    /// <summary>Whether this robot can be won here.</summary>
    public bool IsMegaReward(eRobotCardName robot) => m_categories.Exists(category => category.m_sRewardsPerGroup.Contains(robot));
}
