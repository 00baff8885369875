/*
 * Gives scripts one place to look up global values, and passes nearly every read and write on to
 * the class that owns the value. Nothing is kept in a field here: loose values live in Attached,
 * lasting ones in Prefs, CustomPlayerPref or the saved game. Properties that return a reference
 * hand out the storage itself, while the others run code on reading and writing. The Instantiate
 * methods let CardMaker or Content build a card, and several then pass it through Fill, which
 * calls SetCard only if there is a card. Callers must therefore expect null from them.
 */
namespace Clankdown.Compatibility;

/// <summary>Older scripts look for many values here. In the game each belongs to a class of its own.</summary>
public static class Globals
{
    // values that one scene or screen could leave for the next; none does
    public static ref int gInAppScreen => ref Attached.Value<int>();
    public static ref bool gIsEqualizeFromWarningPopup => ref Attached.Value<bool>();
    public static ref bool bIsCustomPopUpActive => ref Attached.Value<bool>();
    public static ref bool bIsInAppProcessStart => ref Attached.Value<bool>();
    public static ref int consecutive_loss_count => ref Attached.Value<int>();
    public static ref float gCrowdVol => ref Attached.Value(0.5f);
    public static ref string? gGameId => ref Attached.Value<string?>();
    public static ref bool bIsDailyRewardButtonClickMM => ref Attached.Value<bool>();
    public static ref bool usingLDAsset => ref Attached.Value<bool>();
    public static ref bool gIsLDBuild => ref Attached.Value<bool>();
    public static ref bool bShowPendingAnimation => ref Attached.Value<bool>();
    public static ref bool b_GameCameraSwitch => ref Attached.Value<bool>();
    public static ref eMusicStates m_MusicSoundCurrentState => ref Attached.Value(eMusicStates.NONE);
    public static Dictionary<string, CurrentScreenInfo> currentScreenInfo => App.State<Dictionary<string, CurrentScreenInfo>>();
    /// <summary>
    /// A second call for the same screen replaces its entry, so only the latest way into a screen
    /// is known.
    /// </summary>
    public static void SetCurrentScreenInfo(string currentScreen, string previousScreen, int index) => Globals.currentScreenInfo[currentScreen] = new(previousScreen, index);

    /// <summary>The version before this one; null until this one has been saved.</summary>
    public static ref string? PrevGameVersion => ref Attached.Value<string?>();

    /// <summary>The game's version at the last launch.</summary>
    public static string PrefsGameVersion
    {
        get => Prefs.GetText("PrefsGameVersion");
        set
        {
            // This must run before the next line overwrites the stored version. Only the first
            // write fills PrevGameVersion, as later ones find it set. With A stored, writing B
            // gives A as the previous version; writing C after that still leaves A. If nothing was
            // stored, the new version is passed along to serve as the previous one.
            Globals.PrevGameVersion ??= Prefs.GetText("PrefsGameVersion", value);
            Prefs.Set("PrefsGameVersion", value);
        }
    }

    /// <summary>
    /// These limits follow from the game's own data and cannot be set here.
    /// </summary>
    public static int MAX_TIERS => Career.WorksCount;
    public static int MAX_LADDERS_PER_TIER => Career.MaxLadders;
    public static int MAX_PLAYERS_IN_EACH_TEAM => PlayerGameData.TeamSize;

    public static CultureInfo ci => CultureInfo.InvariantCulture;
    public static string sym_gold_coin => "$";
    public static string sym_silver_coin => "<";
    public static string sym_energy => Currency.EnergySign;
    public static string sym_helth => ">";
    public static string sym_damage => "~";
    /// <summary>
    /// The colours for black, gold and silver begin with a space and the other three do not. Text
    /// put together from them depends on that, so keep the spaces when changing a colour.
    /// </summary>
    public static string black_color => " [000000]";
    public static string gold_color => $" {Currency.GoldColour}";
    public static string silver_color => " [ffffff]";
    public static string energy_color => "[24b7ea]";
    public static string damage_color => "[2EA6E4]";
    public static string health_color => "[FF5645]";

    /// <summary>
    /// Trims each part but keeps empty ones: "a, b,," split at the comma gives "a", "b" and two
    /// empty texts. Positions in the result therefore stay those of the text.
    /// </summary>
    public static string[] Split(string text, char separator) => text.Split(separator, StringSplitOptions.TrimEntries);
    /// <summary>
    /// For two strings the compiler picks this method and not object.Equals, so Strings.IsSame
    /// decides what counts as equal.
    /// </summary>
    public static bool Equals(string first, string second) => Strings.IsSame(first, second);
    public static int ConvertToInt(string? text) => Strings.ToInt(text);
    public static float ConvertToFloat(string? text) => Strings.ToFloat(text);
    /// <summary>
    /// Drops everything but the digits 0 to 9 and joins what is left: "Level 12" gives 12, but "3
    /// of 10" gives 310. A minus sign is lost as well.
    /// </summary>
    public static int GetOnlyIntegerValues(string text) => Strings.ToInt(string.Concat(text.Where(char.IsAsciiDigit)));
    public static float GetOnlyFloatValues(string text) => Strings.ToFloat(string.Concat(text.Where(char.IsAsciiDigit)));
    /// <summary>
    /// Like the next two, ignores upper and lower case and the spaces around both texts: " Robot "
    /// contains "BOT". An empty second text is found in every first one, and null throws.
    /// </summary>
    public static bool Contains(string first, string second) => first.Trim().Contains(second.Trim(), StringComparison.OrdinalIgnoreCase);
    public static bool StartsWith(string first, string second) => first.Trim().StartsWith(second.Trim(), StringComparison.OrdinalIgnoreCase);
    public static bool EndsWith(string first, string second) => first.Trim().EndsWith(second.Trim(), StringComparison.OrdinalIgnoreCase);
    /// <summary>
    /// Takes out exactly one character, though the new text may have any length: "abc" with 1 and
    /// "XY" gives "aXYc". The index must point at an existing character; the length of the text is
    /// already too far and throws.
    /// </summary>
    public static string ReplaceTextAt(string text, int index, string value) => text[..index] + value + text[(index + 1)..];

    /// <summary>
    /// Needs a robot that the player owns, as the card shows the owner's data. Null means either
    /// that there is none or that no card could be made; the second log line appears only in the
    /// first case.
    /// </summary>
    public static RobotCardHandler? InstantiateOwnRobotCard(eRobotCardName robot, Node? parent, eCardType cardType)
    {
        Log.Debug($"InstantiateOwnRobotCard>>{robot}");
        if (robot.Card is { } info)
            return Fill(CardMaker.RobotCard(RobotFace.Plain(robot), parent), card => card.SetCard(card.Node, info, cardType));

        Log.Debug("playerRobotInfo is null");
        return null;
    }
    /// <summary>
    /// For robots that need not be owned. The type of card picks the face, and everything not named
    /// here looks as if for sale. Only POPUP heeds onlyRobotImage. The face already holds all that
    /// is shown, so SetCard is not called.
    /// </summary>
    public static RobotCardHandler? InstantiateBasicRobotCard(eRobotCardName robot, Node? parent, eCardType cardType, bool onlyRobotImage = false) =>
        robot == eRobotCardName.none ? null : CardMaker.RobotCard(cardType switch
        {
            eCardType.POPUP => RobotFace.Plain(robot) with { IsOnlyPicture = onlyRobotImage },
            eCardType.SYNERGY => RobotFace.Partner(robot),
            eCardType.Sell => RobotFace.Spare(robot),
            _ => RobotFace.ForSale(robot),
        }, parent);
    /// <summary>
    /// Whether the rival is hidden is told twice, to the maker and to SetCard, and the two must
    /// agree.
    /// </summary>
    public static RobotCardHandler? InstantiateOpponentRobotCard(RobotCardInfo info, Node? parent, eCardType cardType, bool isHidden) =>
        Fill(CardMaker.RivalCard(info, parent, isHidden), card => card.SetCard(card.Node, info, cardType, isHidden));
    /// <summary>
    /// The data is looked up inside the action, so only once a card has been made.
    /// </summary>
    public static SupportCardHandler? InstantiateSuportCard(eSupportCardID id, Node? parent, eCardType cardType) =>
        Fill(CardMaker.SupportCard(id, parent), card => card.SetCard(card.Node, SupportCardInfo.Instance.SupportCardList[id], cardType));
    public static SupportCardHandler? InstantiateSuportCardIcon(eSupportCardID id, Node? parent, eCardType cardType) => CardMaker.SupportCardIcon(id, parent);
    /// <summary>
    /// The type of card decides two things: the layout, through FaceOf, and whether the pack is for
    /// sale, which only Basic is.
    /// </summary>
    public static SynergyPackHandler? InstantiateSynergyPack(ePassiveSkills skill, Node? parent, eCardType cardType, eRobotCardName referenceRobot = eRobotCardName.none) =>
        CardMaker.SynergyPack(skill, parent, CardLayouts.FaceOf(cardType), referenceRobot, isForSale: cardType == eCardType.Basic);
    /// <summary>
    /// The exclamation mark only quiets the compiler: a buff without Info would hand null to
    /// SetCard.
    /// </summary>
    public static BuffCardHandler? InstantiateBuffCard(eBuffs buff, Node? parent, eCardType cardType) =>
        Fill(CardMaker.BuffCard(buff, parent), card => card.SetCard(card.Node, buff.Info!, cardType));
    public static PackCardHandler? InstantiatePackCard(ePackCardID pack, Node? parent, eCardType cardType, bool isPromotional = false) =>
        Fill(CardMaker.PackCard(pack, parent), card => card.SetCard(card.Node, pack, cardType, isPromotional));
    /// <summary>
    /// Null for a robot the player does not own; InstantiateBasicBigRobotCard takes any robot but
    /// none.
    /// </summary>
    public static BigRobotCardHandler? InstantiateBigRobotCard(eRobotCardName robot, Node? parent, eCardType cardType) =>
        robot.Card is { } info ? Fill(CardMaker.BigRobotCard(RobotFace.Alone(info), parent), card => card.SetCard(card.Node, info, cardType)) : null;
    /// <summary>
    /// The level is taken off the face, since this card does not draw on an owned robot that would
    /// have one.
    /// </summary>
    public static BigRobotCardHandler? InstantiateBasicBigRobotCard(eRobotCardName robot, Node? parent) =>
        robot == eRobotCardName.none ? null : CardMaker.BigRobotCard(RobotFace.Plain(robot) with { Level = null }, parent);
    /// <summary>
    /// Unlike the other cards, this one is built from its layout by name, and its handler is added
    /// here before it is filled.
    /// </summary>
    public static PrefightSupportCardHandler? InstantiatePrefightSupportCard(StructPrefightSupportCard info, Node? parent, eCardType cardType) =>
        Fill(Content.MakePart("screens/parts/PrefightSupportCard", parent).Add<PrefightSupportCardHandler>(), card => card.SetCard(card.Node, info, cardType));
    /// <summary>
    /// Returns the card it was given, so that making and filling fit into one expression. With null
    /// the action is skipped and null goes on to the caller.
    /// </summary>
    static T? Fill<T>(T? card, Action<T> fill) where T : Component
    {
        if (card != null)
            fill(card);
        return card;
    }
    public static Node? InstantiateEmptyCard(Node? parent) => CardMaker.EmptyCard(parent);
    public static Node? InstantiateGetMoreCard(string title, Node? parent) => CardMaker.GetMoreCard(title, parent);
    /// <summary>
    /// Does nothing if there is no card or if it has no part called "price_value", so it can be
    /// called for any card.
    /// </summary>
    public static void SetCardPriceVisable(Node? card, bool isVisible) => card?.Search("price_value")?.On = isVisible;

    /// <summary>
    /// The cast checks nothing: a number that no Quality has is passed on as it is.
    /// </summary>
    public static int m_iQualityLevel { get => (int)QualityLevel.Now; set => QualityLevel.Now = (Quality)value; }
    /// <summary>
    /// Now can be null; these three then read from a default value instead of failing.
    /// </summary>
    public static float m_fSceneSaturation => SceneColorController.Now.GetValueOrDefault().Saturation;
    public static float m_fSceneGamma => SceneColorController.Now.GetValueOrDefault().Gamma;
    public static Vector4 m_cSceneColor => SceneColorController.Now.GetValueOrDefault().Tint;

    /// <summary>
    /// Null while no fight runs, as is the one for the opponent.
    /// </summary>
    public static RobotCardInfo? playerRobot => Fights.Running?.GetCurrentPlayer().m_objRobotInfo;
    public static RobotCardInfo? opponentRobot => Fights.Running?.GetCurrentOpponent().m_objRobotInfo;
    public static float MaxAngleAllowed => 40;
    public static float arenaGroundY => 0;
    public static float m_fWinLooseThreshold => 20;

    public static eGameModes CurrentGameMode { get => CurrentFight.Mode; set => CurrentFight.Mode = value; }
    public static eFightEndStatus m_eFightEndStatus { get => FightEndStatus.Now; set => FightEndStatus.Now = value; }
    /// <summary>
    /// This and the next two each replace one part of LastPlace and keep the others. From works 2,
    /// ladder 1, fight 4, writing ladder 3 asks for works 2, ladder 3, fight 4. Setting all three
    /// in turn passes through such mixed places, and each is looked up.
    /// </summary>
    public static int m_LastTierCompleted { get => LastPlace.Works; set => LastPlace = LastPlace with { Works = value }; }
    public static int m_LastLadderCompleted { get => LastPlace.Ladder; set => LastPlace = LastPlace with { Ladder = value }; }
    public static int m_LastFightCompleted { get => LastPlace.Fight; set => LastPlace = LastPlace with { Fight = value }; }
    /// <summary>
    /// Read from the record's Place but written to its Chosen, because the record is given a fight
    /// and not a bare place. Career.FightAt finds that fight. Without a place, all three numbers
    /// read as 0.
    /// </summary>
    internal static CareerPlace LastPlace { get => CurrentFight.Record.Place ?? default; set => CurrentFight.Record.Chosen = Career.FightAt(value); }
    public static int NoOfAttemptsForSameFight { get => Career.Tries; set => Career.Tries = value; }
    /// <summary>Follows from the career: what a script writes is not kept.</summary>
    public static string MaxProgressionAttain { get => $"{Career.Reached.Works}_{Career.Reached.Ladder}_{Career.Reached.Fight}"; set { } }

    public static string NextLeveltoLoad { get => SceneChange.Scene; set => SceneChange.Scene = value; }
    public static int LoadingTipsCnt { get => Loading.TipsSeen; set => Loading.TipsSeen = value; }
    public static ref string MenuScreenToShow => ref PageToShow.Instance.Page;
    public static string m_strScreenBeforeIngame { get => CurrentFight.WayBack; set => CurrentFight.WayBack = value; }
    /// <summary>
    /// One entry for each step on the way through the menu, with the page before it. For the pages
    /// A, B and C the entries are A after NONE, B after A, and C after B. The list is new on each
    /// read and empty without a menu, so changing it does not change the way back.
    /// </summary>
    public static List<ScreenBackInfo> m_ScreenBackInfo =>
        [.. (MainMenuContoller.Instance?.Way ?? []).Select((step, i) =>
            new ScreenBackInfo(step.Page.Node.Name, step.Thing, i == 0 ? MenuScreenNames.NONE : MainMenuContoller.Instance!.Way[i - 1].Page.Node.Name, true))];
    /// <summary>
    /// Whenever there is no menu the answer is the fight, even if none is running.
    /// </summary>
    public static eController m_ActiveController => MainMenuContoller.Instance != null ? eController.MENU_CONTROLLER : eController.INAPP_CONTROLLER;
    public static eSecondaryFtue m_eSecondaryFtue => MainMenuContoller.Instance?.Screen<PreFightScreen>().Alert ?? eSecondaryFtue.NONE;
    /// <summary>
    /// Without a quest menu this is a new empty list each time, so what is added to it is lost.
    /// </summary>
    public static List<Quest> CurrentQuestListInfo => QuestMenuController.Instance?.Tasks ?? [];
    /// <summary>
    /// The opposite of what is stored: writing true marks the works as not yet seen, and writing
    /// false as seen.
    /// </summary>
    public static bool showTierSelectScreenAnimtion { get => !ThisLaunch.Now.HasSeenWorks; set => ThisLaunch.Now.HasSeenWorks = !value; }
    /// <summary>
    /// Refers to the flag in the saved game itself, so clearing it here clears it there.
    /// </summary>
    public static ref bool bRecreateSupportCards => ref Saved.Game.HasNewRobot;
    public static bool m_DailyExhibitionFightAvailNotificationShown { get => ThisLaunch.Now.HasHeardOfExhibition; set => ThisLaunch.Now.HasHeardOfExhibition = value; }

    /// <summary>
    /// This and the next two refer straight to the saved settings. Writing changes them at once,
    /// but nothing here stores them or tells the sound of it.
    /// </summary>
    public static ref float TheamSound => ref Saved.Settings.MusicVolume;
    public static ref float EventSound => ref Saved.Settings.EffectsVolume;
    public static ref bool bIsDamageButtonTick => ref Saved.Settings.ShowsDamage;
    public static bool bIsEnableVideoButtonTick { get => Prefs.GetBool("MayShare", true); set => Prefs.Set("MayShare", value); }

    public static bool bContentLock => GameVariables.IsOn("content_lock");
    public static eTiers m_ComingSoonTierId => Strings.ParseEnum(eTiers.Tier6, PluginsManager.GetVariableValue("comingsoontier_id"));
    /// <summary>
    /// Only the exact text "1" switches it on; "true" or a missing value counts as off. The two
    /// festivals below follow the same rule.
    /// </summary>
    public static bool bIsForceGameUpdateEnable => PluginsManager.GetVariableValue("FORCE_GAME_UPDATE") == "1";
    public static bool bDailyLocalPush => GameVariables.IsOn("daily_local_push");
    public static bool bEnergyFullPush => GameVariables.IsOn("energy_full_push");
    public static bool bExhibitionLocalPush => GameVariables.IsOn("exhi_local_push");
    public static bool m_ChristmasActive => PluginsManager.GetVariableValue("ACTIVATE_CHRISTMAS") == "1";
    /// <summary>
    /// Christmas goes first: with both switched on, only Christmas is active.
    /// </summary>
    public static bool m_HalloweenActive => !Globals.m_ChristmasActive && PluginsManager.GetVariableValue("ACTIVATE_HALLOWEEN") == "1";
    public static bool gQNAEnable => true;
    /// <summary>
    /// Read through a property of Balance but written by name into its numbers. The compiler does
    /// not check that name, so a renaming in Balance must be repeated here and in the next line.
    /// </summary>
    public static int ExhibitionOfferProbability { get => Balance.GuestOfferChance; set => Balance.Numbers["GuestOfferChance"] = value; }
    public static int ExhibitionFightDelay { get => Balance.GuestOfferPause; set => Balance.Numbers["GuestOfferPause"] = value; }

    public static int WatchCounter { get => DailyExhibitionSystem.ReelsSeen; set => DailyExhibitionSystem.ReelsSeen = value; }
    public static float UserSpentValue { get => Prefs.GetFloat("UserSpentValue"); set => Prefs.Set("UserSpentValue", value); }
    public static int[] LocalPushRewardArray { get => ReturnReward.Places; set => ReturnReward.Places = value; }
    /// <summary>
    /// A yes or no dressed as a number: anything but 0 counts as agreed, so writing 5 reads back as
    /// 1.
    /// </summary>
    public static int LegalInfoShown { get => VideoPlayer.HasAgreed ? 1 : 0; set => VideoPlayer.HasAgreed = value != 0; }
    /// <summary>
    /// The texts used as keys from here on name values already stored, so changing one would leave
    /// the player's old value behind unread.
    /// </summary>
    public static int ChallengeModeUnlock { get => Prefs.GetInt("ChallengeModeUnlock"); set => Prefs.Set("ChallengeModeUnlock", value); }
    public static int FreeInboxRewardGiven { get => Prefs.GetInt("FreeInboxRewardGiven"); set => Prefs.Set("FreeInboxRewardGiven", value); }
    public static int ScheduleExhibitionPushNotification { get => Prefs.GetInt("ScheduleExhibitionPushNotification"); set => Prefs.Set("ScheduleExhibitionPushNotification", value); }
    public static int GPSInitialised { get => Prefs.GetInt("GPSInitialised"); set => Prefs.Set("GPSInitialised", value); }
    public static int RemotePushNotiRewardGiven { get => Prefs.GetInt("RemotePushNotiRewardGiven"); set => Prefs.Set("RemotePushNotiRewardGiven", value); }
    public static int RemotePushNotiRewardPopupShown { get => Prefs.GetInt("RemotePushNotiRewardPopupShown"); set => Prefs.Set("RemotePushNotiRewardPopupShown", value); }
    /// <summary>
    /// Goes through CustomPlayerPref and not Prefs, as does the next one, and the keys of both
    /// differ from the names of the properties. Keep that spelling, since the stored values are
    /// found by it.
    /// </summary>
    public static int GooglePlayServiceInitialised { get => CustomPlayerPref.GetInt("GooglePlayServicesInitilised"); set => CustomPlayerPref.SetInt("GooglePlayServicesInitilised", value); }
    public static int ChallengePushNotifcationCount { get => CustomPlayerPref.GetInt("ChallengePushNotiCount"); set => CustomPlayerPref.SetInt("ChallengePushNotiCount", value); }
    /// <summary>
    /// True as soon as PrefsGameVersion has been written once, so ask before writing to learn
    /// whether a version was stored earlier.
    /// </summary>
    public static bool IsGameVersionKeyPresent => Prefs.Has("PrefsGameVersion");

    /// <summary>
    /// Adds static members to QualityLevel from outside, so that scripts can write
    /// QualityLevel.ForceHighQuality although the class itself does not declare it.
    /// </summary>
    extension(QualityLevel)
    {
        public static ref bool m_DisableSoundAndVFX => ref Attached.Value<bool>();
        public static ref bool ForceHighQuality => ref Attached.Value<bool>();
    }

    /// <summary>The name of one of the nine arenas, chosen at random.</summary>
    extension(Strings) { public static string GetSceneName() => Strings.GetSceneString(eScenes.TEMPLE_RUINED + App.Current.Random.Next(9))!; }
}

/// <summary>The place from which a screen was opened.</summary>
public sealed record CurrentScreenInfo(string m_PreviousScreen, int index);

/// <summary>The screen shown last, and where in it the player was.</summary>
public static class LastScreenInfo
{
    /// <summary>
    /// Each of these four is a reference to its own stored value, and they are not tied together:
    /// whoever sets the screen must set the indexes as well, or they still describe the screen
    /// before.
    /// </summary>
    public static ref string? CurrentScreen => ref Attached.Value<string?>();
    public static ref int Index => ref Attached.Value<int>();
    public static ref int SubIndex => ref Attached.Value<int>();
    public static ref int Contoller => ref Attached.Value<int>();
}

/// <summary>What is running: the menu or a fight.</summary>
public enum eController { MENU_CONTROLLER, INAPP_CONTROLLER }
