namespace Clankdown.Game;

/// <summary>The catalogue of challenges, and the one selected.</summary>
public sealed partial class Categories
{
    public List<CCategory> m_categories = [];
    public int m_iCurrentSelectedFight;

    public static Categories Instance => Single<Categories>.It ??= new();

    public static void Init() => _ = Instance;

    public CChallenge? GetActiveChallengeData() => null;
    public CFight? GetChallengeCurrentFightData() => null;
}
