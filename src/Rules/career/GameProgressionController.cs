namespace Clankdown.Rules;

/// <summary>The career: where the player stands in it.</summary>
public sealed partial class GameProgressionController
{
    /// <summary>The tier that the player is looking at; at first the one being played.</summary>
    public int m_TempSelectedTier;

    GameProgressionController() { }

    public static GameProgressionController Instance => Single<GameProgressionController>.It ??= new();

    /// <summary>Loads the player's robots and team; the saved game must be there.</summary>
    public static void Init()
    {
        if (Single<GameProgressionController>.It != null)
            return;

        Garage.Instance.Load();
        Instance.m_TempSelectedTier = Instance.CurrentTierNumber;
    }

    public static void ClearInstance()
    {
        Single<GameProgressionController>.It = null;
        Garage.ClearInstance();
        Preparation.ClearInstance();
        RobotCatalogue.ClearInstance();
    }

    public int CurrentTierNumber => PlayerGameData.Instance.m_PlayingTier;
    public int CurrentLadderNumber => PlayerGameData.Instance.m_PlayingLadder;
    public int CurrentFightNumber => PlayerGameData.Instance.m_CurrentFight;

    /// <summary>The player's position in the career for analytics events: "T0C1F2".</summary>
    public string Place => $"T{CurrentTierNumber}C{CurrentLadderNumber}F{CurrentFightNumber}";

    public StructTierInfo GetCurrentTierData() => TierDataLoader.GetTier(CurrentTierNumber);
    public StructLadderInfo GetCurrentLaddetData() => TierDataLoader.GetLadder(CurrentTierNumber, CurrentLadderNumber);
    public StructFightInfo GetCurrentFightData() => TierDataLoader.GetFight(CurrentTierNumber, CurrentLadderNumber, CurrentFightNumber);

    /// <summary>Whether this is the last fight of the tier's last ladder.</summary>
    public bool IsThisBossFight() =>
        GetCurrentTierData().m_iNoOfLadders == CurrentLadderNumber + 1 && GetCurrentLaddetData().m_iNoOfFights == CurrentFightNumber + 1;
}
