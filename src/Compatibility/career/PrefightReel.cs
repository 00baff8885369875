using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>A prize for watching a reel before the fight: its words, its picture, and the answers to the offer. No layout makes it.</summary>
public static class PrefightReel
{
    const float PrizeScale = 0.7f, BuffHeight = 0.8f;

    extension(PreFightScreen page)
    {
        /// <summary>The player chose the reel.</summary>
        public static ref bool m_GoToFight => ref App.State<Answer>().IsReel;

        /// <summary>The answer to the offer: right for the reel, else straight into the fight.</summary>
        public void WatchVideo(PopUpController.ButtonType pressed, int type)
        {
            PreFightScreen.m_GoToFight = pressed == PopUpController.ButtonType.RIGHT;
            if (PreFightScreen.m_GoToFight)
            {
                QNAdSupportManager.ShowVideoRewardAd(QNAdSupportManager.PLACEMENT_PREFIGHT, _ => { });
                return;
            }
            page.GoToFight();
            PlayerGameData saved = PlayerGameData.Instance;
            if (AdmonetizationRewardSystem.Instance.m_activeReward is { } prize)
                QNPluginsManager.SendAnalyticsEvent("Watch_Ad",
                    $"Skip;Skip;Prefight_PopUp;{saved.m_PlayingTier};{saved.m_PlayingLadder};{saved.m_CurrentFight};{prize.m_eRewardType};{prize.m_iQuantity};;;Source");
        }

        /// <summary>The prize was shown: on into the fight.</summary>
        public void RewardedVideoSuccess(PopUpController.ButtonType pressed, int type)
        {
            PreFightScreen.m_GoToFight = true;
            page.GoToFight();
        }

        public static void RewardedVideoAdOpenedEvent() => Sounds.Music.Paused = true;

        public static void RewardedVideoAdClosedEvent() => Sounds.Music.Paused = false;

        public static string GetRewardText(AdmonetizationRewardStructure prize) => prize.m_eRewardType switch
        {
            eRewardTypes.RobotCard => $"{Texts.Capitals(prize.m_eRobotCardName + "_name")} {Texts.Of("robotcard_text")}",
            eRewardTypes.SupportCard => $"{Describe(prize.m_eSupportCardName)} {Texts.Of("support_card_text")}",
            eRewardTypes.EnergyCard => Texts.Of("energycard_text"),
            eRewardTypes.DigiPoint => Texts.Of("digipoint_text"),
            eRewardTypes.GoldPoint => Texts.Of("goldpoint_text"),
            eRewardTypes.Buff => Texts.Of(prize.m_eBuffType + "_title"),
            eRewardTypes.CoinMultiplier => string.Format(Texts.Of("CoinsCard1_text"), Percent(prize.m_fCoinMultiplier) + "%"),
            eRewardTypes.DamageMultiplier => string.Format(Texts.Of("DamageCard_text"), Percent(prize.m_fDamageMultiplier) + "%"),
            _ => "",
        };

        public static Node? GetRewardGO(AdmonetizationRewardStructure prize)
        {
            switch (prize.m_eRewardType)
            {
                case eRewardTypes.RobotCard:
                    Node? robot = CardMaker.BasicRobotCard(prize.m_eRobotCardName, null, eCardType.POPUP)?.Node;
                    robot?.Get<HitBox>()?.Size = Vector2.Zero;
                    return Scaled(robot, PrizeScale);
                case eRewardTypes.SupportCard:
                    return Scaled(CardMaker.SupportCard(prize.m_eSupportCardName, null, eCardType.FIGHT_REWARD)?.Node, PrizeScale);
                case eRewardTypes.Buff:
                    return Scaled(CardMaker.BuffCard(prize.m_eBuffType, null, eCardType.POPUP)?.Node, BuffHeight);
                case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                    return Scaled(PointsCard.Make(prize.m_eRewardType, prize.m_iQuantity), PrizeScale);
                case eRewardTypes.CoinMultiplier:
                    return Scaled(PointsCard.Make(PointsCard.Digi, $" [ffffff]{Percent(prize.m_fCoinMultiplier)}% {Texts.Of("bonus_rw")}[-]"),
                        PrizeScale);
                case eRewardTypes.DamageMultiplier:
                    return Scaled(PointsCard.Make("doubledamage", $" [ffffff]{Percent(prize.m_fDamageMultiplier)}% {Texts.Of("extra_dmg")}[-]"),
                        PrizeScale);
                default:
                    return null;
            }
        }
    }

    /// <summary>"Pipkin: health", by the card's name: whom it helps, then with what.</summary>
    static string Describe(eSupportCardID card)
    {
        if (card.ToString().Split('_') is not [var robot, var effect, ..])
            return "";

        bool isForAll = robot == "common";
        string kind = effect.TrimEnd('1', '2');
        string term = kind switch
        {
            "HealthCard" or "DamageCard" => kind + "_text",
            "BatteryRegenCard" when !isForAll => kind + "_text",
            "XPCard" when isForAll => kind + "_text",
            "CoinsCard" when isForAll => "CoinsCard1_text",
            _ => "",
        };
        return term == "" ? "" : string.Format(Texts.Of(term), Texts.Of(isForAll ? "all_text" : robot + "_name"));
    }

    static Node? Scaled(Node? card, float height)
    {
        card?.Scale = new Vector3(PrizeScale, height, 1);
        return card;
    }

    sealed class Answer
    {
        public bool IsReel;
    }

    static int Percent(float multiplier) => (int)MathF.Round((multiplier - 1) * 100);
}
