/*
 * Lets code that uses older member names read and change the player's progress, batteries,
 * statistics, settings, wallet and preference flags through extension members. The extension
 * blocks hold no state of their own: values live in Saved, in the record of the current fight, in
 * the Total entries of StatsData, in CustomPlayerPref or in Attached. Some figures are worked out
 * at each read, and a write to one of those goes to Attached or does nothing. Methods that end in
 * SaveToPrefs store the change at once, while the property setters for progress and totals make no
 * such call themselves.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the saved game.</summary>
public static class SavedNames
{
    extension(PlayerGameData it)
    {
        // This and the three properties below go straight to Saved. The properties ignore the
        // instance they are called on, so they give the same wallet, settings and story whichever
        // PlayerGameData is used.
        public static PlayerGameData Instance => Saved.Game;
        public Wallet m_Wallet => Saved.Wallet;
        public SettingData m_SettingData => Saved.Settings;
        public TauntData m_TauntData => Saved.Story;
        // A place in the career is replaced as a whole, with one part changed and the others
        // copied. From works 2, ladder 1, fight 3, setting the tier to 3 gives works 3, ladder 1,
        // fight 3: the ladder and fight don't start again, so a caller that moves to a new tier
        // sets them too.
        public int m_UnlockedTier { get => it.Reached.Works; set => it.Reached = it.Reached with { Works = value }; }
        public int m_UnlockedLadder { get => it.Reached.Ladder; set => it.Reached = it.Reached with { Ladder = value }; }
        public int m_LastFightOfLastUnlockedLaddder { get => it.Reached.Fight; set => it.Reached = it.Reached with { Fight = value }; }
        // Works like the three properties above, but on the place being played. Changing it leaves
        // Reached alone, and the two are compared in IsPlayingLatestUnlockFight.
        public int m_PlayingTier { get => it.Playing.Works; set => it.Playing = it.Playing with { Works = value }; }
        public int m_PlayingLadder { get => it.Playing.Ladder; set => it.Playing = it.Playing with { Ladder = value }; }
        public int m_CurrentFight { get => it.Playing.Fight; set => it.Playing = it.Playing with { Fight = value }; }
        public int m_MaxTierCompleted { get => it.LastWorksWon; set => it.LastWorksWon = value; }
        // The number comes from the card's own Copies, not from this object. The result is a byte,
        // so it can express 0 to 255 copies.
        public byte GetRobotCardQuantity(eRobotCardName robot) => (byte)robot.Copies;
        public byte GetSupportCardQuantity(eSupportCardID card) => (byte)card.Copies;
        public byte GetBuffCardQuantity(eBuffs buff) => (byte)buff.Copies;
        public void SetFightRewardAsCollected(int id, bool value)
        {
            // The id must already be valid for m_FightRewards. The flag is changed before the
            // save, so that the stored data includes it.
            it.m_FightRewards[id] = value;
            it.SaveToPrefs();
        }

        // The enum's numeric value is the position in the array. Reordering the members of
        // eFreeCoins or eFreeEnergy would make these four methods read and write the flags of
        // other offers.
        public bool GetFreeCoinValue(eFreeCoins offer) => it.m_freeCoin[(int)offer];
        public bool GetFreeEnergyValue(eFreeEnergy offer) => it.m_freeEnergy[(int)offer];
        public void SetFreeCoinValue(eFreeCoins offer, bool value) { it.m_freeCoin[(int)offer] = value; it.SaveToPrefs(); }
        public void SetFreeEnergyValue(eFreeEnergy offer, bool value) { it.m_freeEnergy[(int)offer] = value; it.SaveToPrefs(); }
        // Counts a place equal to the furthest one reached as the latest, and also one beyond it.
        public bool IsPlayingLatestUnlockFight() => it.Playing >= it.Reached;
        // TryAdd leaves a robot that is already there untouched, so buying the same one again
        // doesn't replace its entry with a new one.
        public void UpdateRobotStatsOnByuingFromStore(eRobotCardName robot) => it.Robots.TryAdd(robot, new(robot));
        /// <summary>Does nothing: a support card helps as soon as the player has it.</summary>
        public void UpdateRobotStatsOnBuyingSupportCard(eSupportCardID card) { }
        public static bool IsValidReward(eRewardTypes reward, int quantity) => FreeOffers.IsAllowed(reward, quantity);
    }

    extension(RobotBattery battery)
    {
        // Goes through SetBatteryLevel, as the m_iLevel setter does, so whatever that method does
        // on a change of level happens here too. This line applies no limit to the sum.
        public void IncrementBatteryLevelByValue(int levels) => battery.SetBatteryLevel(battery.Level + levels);
        public int m_iLevel { get => battery.Level; set => battery.SetBatteryLevel(value); }
        public int m_iBatteryLevelFillingTime => battery.BatteryLevelFillingTime;
        /// <summary>Does nothing: the time is computed from the player's support cards.</summary>
        public void UpdateBatteryFillingTimeBy(float fraction) { }
        public long m_fLastFillingTick => battery.LastFillingTick;
        public int MaxBatteryLevel => RobotBattery.m_maxBatteryLevel;
        public int BatteryStartIndex => battery.m_iStartBatteryIndex;
        public int BatteryEndIndex => battery.m_iEndBatteryIndex;
        public bool BatteryConsumed { get => battery.m_bBatteryConsumed; set => battery.m_bBatteryConsumed = value; }
        public bool BatteryMadeFull { get => battery.m_bBatteryMadeFull; set => battery.m_bBatteryMadeFull = value; }

        // Adds the discharge sound to the one-argument method, which does the actual work and is
        // called whether or not the sound plays.
        public void ConsumeBatteryLevelByValue(int levels, bool showAnimation)
        {
            // Must come before the consumption, which may lower the level being tested. With level
            // 3 and a cost of 2 the sound plays; with level 1 and a cost of 2 it doesn't.
            if (showAnimation && battery.Level >= levels)
                MenuSounds.Play(eSoundName.X5_sfx_battery_discharge);
            battery.ConsumeBatteryLevelByValue(levels);
        }

        public void FillBatteryLevelByValue(int levels, bool showAnimation)
        {
            // A battery at its maximum gets the refusal sound and nothing else: the start and end
            // indexes and the flag keep their values from before.
            if (battery.Level >= RobotBattery.m_maxBatteryLevel)
            {
                MenuSounds.Play(eSoundName.X5_sfx_tap_negative);
                return;
            }

            // The start is noted before the level changes and the end is read back afterwards.
            // Reading it back, instead of adding levels to the start, keeps the end equal to the
            // level that SetBatteryLevel really left. Swapping these steps would make both indexes
            // the same.
            battery.m_iStartBatteryIndex = battery.Level;
            battery.IncrementBatteryLevelByValue(levels);
            battery.m_iEndBatteryIndex = battery.Level;
            battery.m_bBatteryMadeFull = true;
        }
    }

    extension(StatsData figures)
    {
        public void IncreaseImageSharedValue(int robot, byte amount) => figures.NotePicture((eRobotCardName)robot);

        // Completes the record of the current fight and then reports it, for wins and losses
        // alike.
        public void AchievementFightCompleted(bool won, float fightTime)
        {
            // TellFight is given this same record, so the outcome and the time have to be written
            // before it is called.
            FightAnalysisData fight = CurrentFight.Record;
            (fight.End, fight.m_fFightTime) = (won ? FightEnd.Won : FightEnd.Lost, fightTime);
            // A lost fight gives no score for its time. The cast drops the fraction, so a win in
            // 42.9 seconds scores 42.
            if (won)
                GameProfile.Score(GameProfile.FightTime, (int)fightTime);
            AchievementReports.TellFight(fight);
        }

        // This and the five methods below, for different events, make the same general progress
        // report. They pass no figure of their own, so whatever the event changed must be in place
        // before the call.
        public void AchievementRobotPurchased() => AchievementReports.TellProgress();
        public void AchievementPowerCardPurchased() => AchievementReports.TellProgress();
        public void AchievementSPUpgrade() => AchievementReports.TellProgress();
        public void AchievementPromotion() => AchievementReports.TellProgress();
        public void AchievementDefeatBoss_4_to_6() => AchievementReports.TellProgress();
        public void AchievementDefeatBoss_7_to_9() => AchievementReports.TellProgress();

        /// <summary>These two are also told during the lessons.</summary>
        public void AchievementDefeatBoss_1_to_3() => figures.TellNow(ACHIEVEMENTS.Completionist_A, figures.m_DefeatBoss_1_to_3);
        // The total is raised first and the new value is what gets sent: the fifth claim turns 4
        // into 5 and reports 5. TellNow then saves, which also keeps the raised total.
        public void DailyRewardBonusClaimed() => figures.TellNow(ACHIEVEMENTS.Punctual, ++figures[Total.DailyBonuses]);
        // Reports without the Course.IsActive test that AchievementWithLevelID makes, and saves
        // the figures afterwards.
        void TellNow(ACHIEVEMENTS achievement, int figure)
        {
            AchievementsController.SetAchievementProgress(achievement, figure);
            figures.SaveToPrefs();
        }

        public void AcheivementFacebookImageSaved(int achievement, int progress, string? extraTarget, int level) =>
            figures.AchievementWithLevelID((ACHIEVEMENTS)achievement, progress, extraTarget, level);
        // Uses the same path as the other reports with a level, passing -1 for the level, so it is
        // also silent while the course is active.
        public void AchievementAncientConflict(ACHIEVEMENTS achievement, int progress, string? extraTarget) => figures.AchievementWithLevelID(achievement, progress, extraTarget, -1);
        // Progress that arrives while the course is active is dropped, not kept for later: nothing
        // here stores it.
        public void AchievementWithLevelID(ACHIEVEMENTS achievement, int progress, string? extraTarget, int level)
        {
            if (!Course.IsActive)
                AchievementsController.SetAchievementProgress(achievement, progress, extraTarget, level);
        }
        // The three counts are made anew from the saved robots at each read, so they follow a
        // purchase without any update call.
        public int m_goldRobots => Owned(eRobotCardTypes.gold);
        public int m_silverRobots => Owned(eRobotCardTypes.silver);
        public int m_bronzeRobots => Owned(eRobotCardTypes.bronze);
        // The getter offers Attached the present number of support cards, while the setter hands
        // the written value to Attached. Writing therefore never adds or removes a card.
        public int m_SupportCardCount { get => Attached.Get(figures, Saved.Game.OwnSupportCardNameList.Count); set => Attached.Set(figures, value); }
        public List<ePassiveSkills> m_eOwnSynergyTeamList => Saved.Game.OwnedSynergyList;
        /// <summary>Both do nothing: what the player owns is counted whenever it is asked for.</summary>
        public void SortRobotsByType() { }
        public void CheckSynegyTeamList() { }
        // Goes through all the player's robots on each call, so a caller that needs the number
        // repeatedly in a loop may prefer to keep it.
        static int Owned(eRobotCardTypes type) => Saved.Game.Robots.Values.Count(robot => robot.RobotCardType == type);
        public bool IsAllPlayerRobotOverClocked() => Saved.Game.IsOverclocked;
        // A null or empty robot list gives false. The Count test matters because TrueForAll is
        // true for an empty list, which would make a synergy without robots look fully owned.
        public bool isOwnAllRobotInSynergy(SkillInfo skill) => skill.robotList is { Count: > 0 } robots && robots.TrueForAll(robot => robot.IsOwned);
        // Returned by reference, so old code can add to it in place or pass it by ref. The
        // property below gives the same value for reading.
        public ref int m_iTotalGrindCurrencyEarnedCoin => ref Attached.Value<int>();
        public int TotalGrindCurrencyEarnedCoin => figures.m_iTotalGrindCurrencyEarnedCoin;
        /// <summary>The figures of a single fight.</summary>
        public bool m_SPButtonPressed
        {
            // One fighter with a special performed is enough for true.
            get => figures.Fighters.Any(robot => robot.TotalSPPerformed() > 0);
            // Overwrites the counters of every special of every fighter, not just a flag. Counts
            // of 2, 0 and 1 become 1, 1, 1 when true is written and 0, 0, 0 when false is written,
            // so the earlier numbers are lost.
            set => Array.ForEach(figures.Fighters, robot => robot.SPDataList.ForEach(special => special.m_iSPPerformed = value ? 1 : 0));
        }
        // Derived from the fight's record: the knock-outs whose move was SP3 are counted. A
        // written value goes to Attached for that record, and the recorded moments stay as they
        // are.
        public int m_killOpponentWithSuperMove
        {
            get => Attached.Get(CurrentFight.Record, CurrentFight.Record.Done(RingMoment.KnockedOut).Count(last => last.Move == eCharacterState.SP3));
            set => Attached.Set(CurrentFight.Record, value);
        }
        // Runs both setters above, which act on whatever CurrentFight.Record is at that moment.
        // The new fight's record must be in place first, or the previous one is reset instead.
        public void ResetGameStatsOnStart() => (figures.m_SPButtonPressed, figures.m_killOpponentWithSuperMove) = (false, 0);
        // Looked up at each use, so the per-robot figures below switch to another fight as soon as
        // CurrentFight.Record does. A slot is a position in this array.
        RobotFightAnalysis[] Fighters => CurrentFight.Record.m_objUserRobotAnalysisData;
        public float m_FightTime { get => CurrentFight.Record.m_fFightTime; set => CurrentFight.Record.m_fFightTime = value; }
        // Builds a new array at each read, as playerDamageDone does. Writing into the result
        // changes no robot; the Increment and Clear methods below do that.
        public float[] playerRobotFightTime => [.. figures.Fighters.Select(robot => robot.Seconds)];
        public float[] playerDamageDone => [.. figures.Fighters.Select(robot => robot.DamageDone)];
        public void ClearPlayerDamageDone() => Array.ForEach(figures.Fighters, robot => robot.DamageDone = 0);
        public void ClearPlayerFightTime() => Array.ForEach(figures.Fighters, robot => robot.Seconds = 0);
        // A slot below 0 or past the end yields null, and the null-conditional assignment then
        // does nothing. With three fighters, slot 3 is ignored without an exception.
        public void IncrementPlayerDamageDone(int slot, float amount) => figures.Fighters.ElementAtOrDefault(slot)?.DamageDone += amount;
        public void IncrementPlayerFirghtTime(int slot, float amount) => figures.Fighters.ElementAtOrDefault(slot)?.Seconds += amount;
        // An unknown slot gives 0, so the result can't tell a missing robot from one that has done
        // no damage.
        public float GetPlayerDamageDone(int slot) => figures.playerDamageDone.ElementAtOrDefault(slot);
        public float GetPlayerFightTime(int slot) => figures.playerRobotFightTime.ElementAtOrDefault(slot);
        public float FightTime { get => figures.m_FightTime; set => figures.m_FightTime = value; }
        public float TimeLimit { get => figures.m_TimeLimit; set => figures.m_TimeLimit = value; }
        public int SupportCardCount { get => figures.m_SupportCardCount; set => figures.m_SupportCardCount = value; }
        // From here on, a name with m_ and its twin without it share one Total entry, so a write
        // through either shows in both. Add to one of them only, or the event is counted twice.
        public int m_WonFightWith3OverClockedRobot { get => figures[Total.OverclockedWins]; set => figures[Total.OverclockedWins] = value; }
        public int WonFightWith3OverClockedRobot { get => figures[Total.OverclockedWins]; set => figures[Total.OverclockedWins] = value; }
        public int m_DigiCoinsEarned { get => figures[Total.DigiPointsEarned]; set => figures[Total.DigiPointsEarned] = value; }
        public int DigiCoinsEarned { get => figures[Total.DigiPointsEarned]; set => figures[Total.DigiPointsEarned] = value; }
        public int m_WonFightWithSynergisedTeam { get => figures[Total.WinsWithSynergies]; set => figures[Total.WinsWithSynergies] = value; }
        public int WonFightWithSynergisedTeam { get => figures[Total.WinsWithSynergies]; set => figures[Total.WinsWithSynergies] = value; }
        public int m_UseSpecialPower { get => figures[Total.Specials]; set => figures[Total.Specials] = value; }
        public int UseSpecialPower { get => figures[Total.Specials]; set => figures[Total.Specials] = value; }
        // The setter passes the value on without comparing it with the present one, so a caller
        // that means to record a new highest level should compare first. The same goes for
        // m_MaxSPLevel.
        public int m_RobotLevel { get => figures[Total.HighestRobotLevel]; set => figures[Total.HighestRobotLevel] = value; }
        public int RobotLevel { get => figures[Total.HighestRobotLevel]; set => figures[Total.HighestRobotLevel] = value; }
        public int m_MaxDamageQTCount { get => figures[Total.FullSpecials]; set => figures[Total.FullSpecials] = value; }
        public int MaxDamageQTCount { get => figures[Total.FullSpecials]; set => figures[Total.FullSpecials] = value; }
        public int m_WonDifferentFight { get => figures[Total.FightsWon]; set => figures[Total.FightsWon] = value; }
        public int WonDifferentFight { get => figures[Total.FightsWon]; set => figures[Total.FightsWon] = value; }
        public int m_PromotionCount { get => figures[Total.Promotions]; set => figures[Total.Promotions] = value; }
        public int PromotionCount { get => figures[Total.Promotions]; set => figures[Total.Promotions] = value; }
        public int m_MaxSPLevel { get => figures[Total.HighestSpecialLevel]; set => figures[Total.HighestSpecialLevel] = value; }
        public int MaxSPLevel { get => figures[Total.HighestSpecialLevel]; set => figures[Total.HighestSpecialLevel] = value; }
        public int m_WonFightWithOpponentSynergised { get => figures[Total.WinsAgainstSynergies]; set => figures[Total.WinsAgainstSynergies] = value; }
        public int WonFightWithOpponentSynergised { get => figures[Total.WinsAgainstSynergies]; set => figures[Total.WinsAgainstSynergies] = value; }
        public int m_WonFightsWithoutSP { get => figures[Total.WinsWithoutSpecials]; set => figures[Total.WinsWithoutSpecials] = value; }
        public int WonFightsWithoutSP { get => figures[Total.WinsWithoutSpecials]; set => figures[Total.WinsWithoutSpecials] = value; }
        /// <summary>The fight knows by its teams whether they have a synergy: what is written here can only be read again.</summary>
        public bool m_IsOppTeamSynergised { get => Attached.Get(CurrentFight.Now, CurrentFight.Now.Rivals.Synergy != ePassiveSkills.None); set => Attached.Set(CurrentFight.Now, value); }
        // Tied to CurrentFight.Now and not to these figures, so a written value goes with that
        // fight. The getter offers Attached the answer from the team: true when its Synergy is
        // anything but None.
        public bool m_IsPlayerTeamSynergised { get => Attached.Get(CurrentFight.Now, CurrentFight.Now.Players.Synergy != ePassiveSkills.None); set => Attached.Set(CurrentFight.Now, value); }
        public bool IsOppTeamSynergised { get => figures.m_IsOppTeamSynergised; set => figures.m_IsOppTeamSynergised = value; }
        public bool IsPlayerTeamSynergised { get => figures.m_IsPlayerTeamSynergised; set => figures.m_IsPlayerTeamSynergised = value; }
        // these follow from the career: what is written here changes nothing
        public int m_DefeatBoss_1_to_3 { get => AchievementReports.BeatenForemen(from: 0); set { } }
        public int DefeatBoss_1_to_3 { get => figures.m_DefeatBoss_1_to_3; set { } }
        // The argument counts from zero, so the group that the name calls 4 to 6 starts at 3, and
        // the next one at 6. The empty setter lets old assignments still compile.
        public int m_DefeatBoss_4_to_6 { get => AchievementReports.BeatenForemen(from: 3); set { } }
        public int DefeatBoss_4_to_6 { get => figures.m_DefeatBoss_4_to_6; set { } }
        public int m_DefeatBoss_7_to_9 { get => AchievementReports.BeatenForemen(from: 6); set { } }
        public int DefeatBoss_7_to_9 { get => figures.m_DefeatBoss_7_to_9; set { } }
        public int m_ExporeSynergy { get => figures[Total.SynergiesSeen]; set => figures[Total.SynergiesSeen] = value; }
        public int ExporeSynergy { get => figures[Total.SynergiesSeen]; set => figures[Total.SynergiesSeen] = value; }
        public int m_ExporeSynergyBible { get => figures[Total.SynergyTeamsSeen]; set => figures[Total.SynergyTeamsSeen] = value; }
        public int ExporeSynergyBible { get => figures[Total.SynergyTeamsSeen]; set => figures[Total.SynergyTeamsSeen] = value; }
        public int m_ExporeSpecialSkills { get => figures[Total.SpecialsSeen]; set => figures[Total.SpecialsSeen] = value; }
        public int ExporeSpecialSkills { get => figures[Total.SpecialsSeen]; set => figures[Total.SpecialsSeen] = value; }
        public int m_ExporeOverclock { get => figures[Total.OverclockingSeen]; set => figures[Total.OverclockingSeen] = value; }
        public int ExporeOverclock { get => figures[Total.OverclockingSeen]; set => figures[Total.OverclockingSeen] = value; }
        public int m_DailyBonusClaimed { get => figures[Total.DailyBonuses]; set => figures[Total.DailyBonuses] = value; }
        public int DailyBonusClaimed { get => figures[Total.DailyBonuses]; set => figures[Total.DailyBonuses] = value; }
        public bool IsSPButtonPressed { get => figures.m_SPButtonPressed; set => figures.m_SPButtonPressed = value; }
    }

    extension(SettingData it)
    {
        // Returned by reference, like the two below, so callers can assign or pass it by ref. A
        // change made this way runs no code here and so isn't saved by itself; SetSettingValue
        // does save.
        public ref float m_TheamSound => ref it.MusicVolume;
        public ref float m_EventSound => ref it.EffectsVolume;
        public ref bool m_bIsDamageButtonTick => ref it.ShowsDamage;
        // Kept in Globals and not in this object, so it is the same for any SettingData instance.
        public bool m_bIsEnableVideoButtonTick { get => Globals.bIsEnableVideoButtonTick; set => Globals.bIsEnableVideoButtonTick = value; }
        public bool m_bDoneFB_Login => it.DoneFB_Login;

        public void SetSettingValue(float themeVolume, float eventVolume, bool damageTick, bool videoTick)
        {
            (it.MusicVolume, it.EffectsVolume, it.ShowsDamage, it.m_bIsEnableVideoButtonTick) = (themeVolume, eventVolume, damageTick, videoTick);
            // One save after all four values, so that the stored settings never mix old and new
            // ones from the same call.
            it.SaveToPrefs();
        }
    }

    extension(TauntData it)
    {
        // The tier is used directly as an index, so tiers count from zero. The setters in this
        // block change the arrays in memory and leave saving to the caller.
        public byte GetTierIntro(int tier) => it.m_TierIntro[tier];
        public void SetTierIntro(int tier, byte value) => it.m_TierIntro[tier] = value;
        public byte GetTierCompleted(int tier) => it.m_TierCompleted[tier];
        public void SetTierCompleted(int tier, byte value) => it.m_TierCompleted[tier] = value;
        // All ladders lie in one flat array, tier after tier. If MaxLadders were 5, ladder 3 of
        // tier 2 would be at 2 * 5 + 3 = 13. The ladder must stay below MaxLadders: ladder 5 of
        // tier 2 would be at 15, which belongs to ladder 0 of tier 3.
        public byte GetLadderElement(int tier, int ladder) => it.m_LadderIntro[tier * Career.MaxLadders + ladder];
        // Must use the same formula as GetLadderElement, or a value would be read from another
        // place than it was written to.
        public void SetLadderElement(int tier, int ladder, byte value) => it.m_LadderIntro[tier * Career.MaxLadders + ladder] = value;
    }

    extension(Globals)
    {
        // Stored as a number: true is written as 1 and false as 0, while any number except 0 reads
        // as true.
        public static bool gIsPremiumUser { get => CustomPlayerPref.GetInt("premium_user") != 0; set => CustomPlayerPref.SetInt("premium_user", value ? 1 : 0); }
        // The text keys in this block belong to the stored data and often differ from the property
        // names. Changing one, even its spaces or odd spelling, would cut players off from the
        // value stored under it.
        public static int FreeRobotTipBubbleShown { get => CustomPlayerPref.GetInt("FreeRobotTipShown"); set => CustomPlayerPref.SetInt("FreeRobotTipShown", value); }
        public static int FacebookRewardGiven { get => CustomPlayerPref.GetInt("Facebook_Reward"); set => CustomPlayerPref.SetInt("Facebook_Reward", value); }
        public static int FacebookLikeCoinGiven { get => CustomPlayerPref.GetInt("FacebookLikeCoinCollected"); set => CustomPlayerPref.SetInt("FacebookLikeCoinCollected", value); }
        public static int YoutubeLikeCoinGiven { get => CustomPlayerPref.GetInt("YoutubeLikeCoinCollected"); set => CustomPlayerPref.SetInt("YoutubeLikeCoinCollected", value); }
        public static int TweeterLikeCoinGiven { get => CustomPlayerPref.GetInt("TweeterLikeCoinCollected"); set => CustomPlayerPref.SetInt("TweeterLikeCoinCollected", value); }
        public static int DailyBattleRewardScreenShown { get => CustomPlayerPref.GetInt("DailyBattleRewardScreenShown"); set => CustomPlayerPref.SetInt("DailyBattleRewardScreenShown", value); }
        public static int FreeBatteryRechargeGiven { get => CustomPlayerPref.GetInt("USER_FREE_BATTERY_RECHARGE"); set => CustomPlayerPref.SetInt("USER_FREE_BATTERY_RECHARGE", value); }
        public static int ShowOfferInApp { get => CustomPlayerPref.GetInt("Show_Offer_Inapp"); set => CustomPlayerPref.SetInt("Show_Offer_Inapp", value); }
        public static int ShowFreeEnergyBubbleTip { get => CustomPlayerPref.GetInt("Show_Free_Energy_Bubble"); set => CustomPlayerPref.SetInt("Show_Free_Energy_Bubble", value); }
        public static int IsChristmasCalenderExpired { get => CustomPlayerPref.GetInt("ChristmasCalenderExpired"); set => CustomPlayerPref.SetInt("ChristmasCalenderExpired", value); }
        public static int IsGlobalMultiPlayerActive { get => CustomPlayerPref.GetInt("Global Multiplayer_Active"); set => CustomPlayerPref.SetInt("Global Multiplayer_Active", value); }
        public static int KeyTipBubbleShown { get => CustomPlayerPref.GetInt("BubbleTipForKeyShown"); set => CustomPlayerPref.SetInt("BubbleTipForKeyShown", value); }
    }

    extension(PlayerRobotCardInfo it)
    {
        // With SupportOf at 0 the player lacks the type, at 1 has it, and from 2 on it also counts
        // as boosted below.
        public bool isPlayerHaveThisTypeOfCard(eSupportCardType type) => it.SupportOf(type) > 0;
        public bool isThisCardBoosted(eSupportCardType type) => it.SupportOf(type) > 1;
        public float xp { get => it.CurrentXP; set => it.CurrentXP = value; }
        public RobotBattery m_Energy => it.Energy;
        /// <summary>Both do nothing: what support cards add is computed from those that the player has.</summary>
        public void UpdateRobotStats(StructSupportCard card) { }
        public void DecreaseRobotSats(StructSupportCard card) { }
    }

    extension(Wallet it)
    {
        public void SetToDefault()
        {
            // Each assignment runs the setter of its property, from right to left: energy, then
            // gold, then digi points. All three receive the constant 0.
            it.m_DigiPoints = it.m_GoldPoints = it.m_EnergyUnits = 0;
        }

        // Reaches a wanted balance through the wallet's ordinary gain and payment methods instead
        // of writing a field.
        void Set(ePurchaseType currency, int balance)
        {
            // From 30 to 100 this adds 70 and leaves a difference of 0 for the next step. From 100
            // to 30 it passes -70.
            it.IncreaseCoinsByValue(balance - it[currency], currency, eProcessType.FREE);
            // The balance is read again, so this step takes off just what is still too much: going
            // from 100 to 30, that is 70 if the step above left the balance alone and 0 if it
            // already lowered it.
            it.DecreaseCoinsByValue(it[currency] - balance, currency, eProcessType.SPENDED);
        }

        /// <summary>Takes what there is if the balance is smaller.</summary>
        public void DecreaseCoinsByValue(int coins, ePurchaseType purchaseType, eProcessType processType) => it.TryPay(purchaseType, Math.Min(coins, it[purchaseType]));
        public void DecreaseEnergyUnitsByValue(int energy, eProcessType processType) => it.DecreaseEnergyUnitsByValue(energy);
        public int m_DigiPoints { get => it.DigiPoint; set => it.Set(ePurchaseType.DIGI_POINTS, value); }
        public int m_GoldPoints { get => it.GoldPoint; set => it.Set(ePurchaseType.GOLD_POINTS, value); }
        public int m_EnergyUnits
        {
            get => it.EnergyUnits;
            set
            {
                // The same two steps as in Set, for energy. From 5 to 8 the first adds 3 and the
                // second gets 0; the second difference is again read after the first call, so
                // their order matters.
                it.IncreaseEnergyUnitsByValue(value - it.EnergyUnits, eProcessType.FREE);
                it.DecreaseEnergyUnitsByValue(it.EnergyUnits - value);
            }
        }
    }
}

/// <summary>Something that saves itself in the preferences.</summary>
public interface SaveAndLoad
{
    void SaveToPrefs();
    bool LoadFromPrefs();
    /// <summary>
    /// Any class already meets this through the ToString it inherits from object, so implementing
    /// the interface doesn't force a class to write its own.
    /// </summary>
    string ToString();
}
