namespace Clankdown.Rules;

/// <summary>Everything that changes with a new card: its count, the player's robots, synergies and achievements. All of it is saved together.</summary>
public static class NewCards
{
    extension(PlayerGameData saved)
    {
        public void IncreaseRobotCardByValue(eRobotCardName robot, int value)
        {
            using IDisposable one = Prefs.Together();
            PlayerGameData.Add(saved.m_robotCards, (int)robot, value);
            saved.m_noOfRobotCards++;
            saved.SaveToPrefs();

            if (saved.OwnedRobotCardNameList.Contains(robot))
            {
                Log.Debug($"you allready have {robot}in your list");
            }
            else
            {
                saved.OwnedRobotCardNameList.Add(robot);
                saved.UpdateRobotStatsOnByuingFromStore(robot);
                StatsData.Instance.AchievementRobotPurchased();
                saved.HasNewRobot = true;
            }

            saved.UpdateOwnedSynergyList(robot);
            saved.ShareFirstCard(robot);
        }

        public void IncreaseSupportCardByValue(eSupportCardID card, int value)
        {
            using IDisposable one = Prefs.Together();
            PlayerGameData.Add(saved.m_supportCards, (int)card, value);
            saved.SaveToPrefs();
            if (saved.OwnSupportCardNameList.Contains(card))
            {
                Log.Debug($"you allready have {card}in your list");
                return;
            }

            saved.OwnSupportCardNameList.Add(card);
            StatsData.Instance.m_SupportCardCount = saved.OwnSupportCardNameList.Count;
            StatsData.Instance.AchievementPowerCardPurchased();
            saved.UpdateRobotStatsOnBuyingSupportCard(card);
        }

        /// <summary>A new robot gets its card, with the bonus of all support cards that the player has for it.</summary>
        public void UpdateRobotStatsOnByuingFromStore(eRobotCardName robot)
        {
            if (Garage.Instance.Find(robot) != null)
                return;

            PlayerRobotCardInfo card = new(robot.ToString());
            foreach (StructSupportCard help in SupportCardInfo.Instance.OwnedFor(robot))
                card.UpdateRobotStats(help);
            card.SaveToPrefs();
            Garage.Instance.Robots[robot] = card;
        }

        /// <summary>A support card helps permanently from the day the player gets it.</summary>
        public void UpdateRobotStatsOnBuyingSupportCard(eSupportCardID id)
        {
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } help)
                return;

            foreach ((eRobotCardName robot, PlayerRobotCardInfo card) in Garage.Instance.Robots)
                if (help.AppliesTo(robot))
                {
                    card.UpdateRobotStats(help);
                    card.SaveToPrefs();
                }
        }

        void ShareFirstCard(eRobotCardName robot)
        {
            Log.Debug($"FB PlayerGameData : Story Sharing : FacebookLogin.IsAutherizeForPublish : {VisitorsBook.IsSigned}");
            if (saved.GetRobotCardQuantity(robot) == 1)
                VisitorsBook.Share("unleash", "robot", $"{VisitorsBook.RobotPage}?name={robot}");
        }
    }
}
