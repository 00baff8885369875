namespace Clankdown.Rules;

/// <summary>Where reels can be seen, and how often: "qn_ad_mediation_config.txt". Without a readable file there are none.</summary>
public class ReelConfig
{
    const string File = "config/qn_ad_mediation_config.txt";

    public static ReelConfig Instance => App.State<Loaded>().Config;

    public List<ReelPlace> placements { get; init; } = [];
    public ReelPauses adMonetizationKeys { get; init; } = new();
    public Beginners tierWiseAdMonetizationConfig { get; init; } = new();

    /// <summary>Whether a reel that nobody asked for may come now.</summary>
    public bool IsTimeForOne =>
        Experience >= tierWiseAdMonetizationConfig.minUserXPToShowInterstitialAds.GetValueOrDefault("OTHERS")
        && adMonetizationKeys.AreOver;

    /// <summary>How much the player has played: the sum of all levels that the robots in the garage have gained.</summary>
    static int Experience => Saved.Game.Robots.Values.Sum(robot => robot.CurrentLevel - 1);

    /// <summary>A place where the player may see a reel now; null if there is none of this name, or today's limit is reached.</summary>
    public ReelPlace? FindOpen(string place) => placements.Find(known => known.name == place && known.IsOpen);

    /// <summary>Players with less experience than this, under "OTHERS", only see reels that they ask for.</summary>
    public sealed record Beginners
    {
        public Dictionary<string, int> minUserXPToShowInterstitialAds { get; init; } = [];
    }

    sealed class Loaded
    {
        public readonly ReelConfig Config = QNJsonHelper.Read<ReelConfig>("content/" + File, ContentFolder.Shipped.Text(File)) ?? new();
    }
}
