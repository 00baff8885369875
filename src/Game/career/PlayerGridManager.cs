namespace Clankdown.Game;

/// <summary>The player's team before a fight, each robot with the support cards behind it.</summary>
public sealed class PlayerGridManager : Component
{
    Grid Row => field ??= Node.Find<Grid>("PlayerGrid");

    /// <summary>The cards, in the team's order.</summary>
    public List<RobotCardHandler> PlayerRobotHandlers { get; } = [];

    public List<PrefightSupportCardHandler> SupportCards { get; } = [];

    public void Show(ChosenFight fight)
    {
        ResetScreen();
        foreach (PlayerRobotCardInfo robot in fight.Players.OfType<PlayerRobotCardInfo>())
        {
            Node slot = new("slot", Row.Node);
            RobotCardHandler card = CardMaker.RobotCard(RobotFace.Own(robot), slot);
            PlayerRobotHandlers.Add(card);
            if (robot.HasSupport)
                card.Glow();
            SupportCards.Add(CardMaker.PrefightSupportCard(CreatePrefightSupportCardInfo(robot), slot, isRivals: false));
        }
        Row.Reposition();
    }

    /// <summary>Shows how strong the robots are in this fight.</summary>
    public void ShowStrength(ChosenFight fight)
    {
        foreach ((RobotCardHandler card, RobotCardInfo robot) in PlayerRobotHandlers.Zip(fight.Players))
            card.ShowStrength(fight.StrengthOf(robot));
    }

    public void ResetScreen()
    {
        PlayerRobotHandlers.Clear();
        SupportCards.Clear();
        Row.Node.Clear();
    }

    static StructPrefightSupportCard CreatePrefightSupportCardInfo(PlayerRobotCardInfo robot) => new()
    {
        cardType = robot.RobotCardType,
        isHealthCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Health),
        isDamageCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Damage),
        isBatteryCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Battery_Regeneration),
        isHealthCardBoosted = robot.isThisCardBoosted(eSupportCardType.Health),
        isDamageCardBoosted = robot.isThisCardBoosted(eSupportCardType.Damage),
        isBatteryCardBoosted = robot.isThisCardBoosted(eSupportCardType.Battery_Regeneration),
    };
}
