namespace Clankdown.Rules;

/// <summary>What the player has chosen for the coming fight.</summary>
public sealed class Preparation
{
    const string BoostsKey = "OverclockedCards";

    /// <summary>Support cards that count double, until the player takes them out.</summary>
    public List<eSupportCardID> Boosts = [.. Prefs.GetText(BoostsKey).Split(',').Select(card => Strings.ParseEnum(eSupportCardID.None, card))
        .Where(card => card != eSupportCardID.None)];

    /// <summary>What a reel has given for the next fight: factors for the power of the player's robots, and for the coins of a win. 0: nothing.</summary>
    public float PowerOfReel, CoinsOfReel;

    public static Preparation Instance => App.State<Preparation>();

    public static void ClearInstance() => App.Forget<Preparation>();

    public void Overclock(IEnumerable<eSupportCardID> cards)
    {
        Boosts = [.. cards];
        Prefs.Set(BoostsKey, string.Join(',', Boosts));
    }

    /// <summary>Keeps only those cards that help the team, each once for every robot that it helps.</summary>
    public void KeepUseful()
    {
        Overclock(Boosts.Distinct().SelectMany(id => Enumerable.Repeat(id, TimesUseful(id))));

        static int TimesUseful(eSupportCardID id) => SupportCardInfo.Instance.GetSupportCardDetail(id) switch
        {
            null => 0,
            { m_eSupportCardInfluenceType: eSupportCardInfluenceType.All_Robots } => 1,
            var card => Garage.Instance.Team.Sum(robot => card.TimesFor(robot.m_eRobotName)),
        };
    }
}
