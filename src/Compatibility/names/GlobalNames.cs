using System.Globalization;
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older names for values that belong to a class of their own today.</summary>
public static class GlobalNames
{
    extension(Globals)
    {
        public static int MAX_TIERS => CareerPlace.Tiers;
        public static int MAX_LADDERS_PER_TIER => CareerPlace.MaxLadders;
        public static int MAX_PLAYERS_IN_EACH_TEAM => Garage.TeamSize;

        public static CultureInfo ci => CultureInfo.InvariantCulture;
        public static string sym_gold_coin => "$";
        public static string sym_silver_coin => "<";
        public static string sym_energy => Currency.EnergySign;
        public static string sym_helth => ">";
        public static string sym_damage => "~";
        public static string gold_color => $" {Currency.GoldColour}";
        public static string silver_color => " [ffffff]";
        public static string energy_color => "[24b7ea]";
        public static string damage_color => "[2EA6E4]";
        public static string health_color => "[FF5645]";

        public static string[] Split(string text, char separator) => text.Split(separator, StringSplitOptions.TrimEntries);
        public static bool Equals(string first, string second) => Strings.IsSame(first, second);
        public static int ConvertToInt(string? text) => Strings.ToInt(text);
        public static float ConvertToFloat(string? text) => Strings.ToFloat(text);
        public static string ReplaceTextAt(string text, int index, string value) => text[..index] + value + text[(index + 1)..];

        public static RobotCardHandler? InstantiateOwnRobotCard(eRobotCardName robot, Node? parent, eCardType cardType) => CardMaker.OwnRobotCard(robot, parent, cardType);
        public static RobotCardHandler? InstantiateBasicRobotCard(eRobotCardName robot, Node? parent, eCardType cardType, bool onlyRobotImage = false) => CardMaker.BasicRobotCard(robot, parent, cardType, onlyRobotImage);
        public static RobotCardHandler? InstantiateOpponentRobotCard(RobotCardInfo info, Node? parent, eCardType cardType, bool isHidden) => CardMaker.OpponentRobotCard(info, parent, cardType, isHidden);
        public static SupportCardHandler? InstantiateSuportCard(eSupportCardID id, Node? parent, eCardType cardType) => CardMaker.SupportCard(id, parent, cardType);
        public static SupportCardHandler? InstantiateSuportCardIcon(eSupportCardID id, Node? parent, eCardType cardType) => CardMaker.SupportCardIcon(id, parent, cardType);
        public static SynergyPackHandler? InstantiateSynergyPack(ePassiveSkills skill, Node? parent, eCardType cardType, eRobotCardName referenceRobot = eRobotCardName.none) => CardMaker.SynergyPack(skill, parent, cardType, referenceRobot);
        public static BuffCardHandler? InstantiateBuffCard(eBuffs buff, Node? parent, eCardType cardType) => CardMaker.BuffCard(buff, parent, cardType);
        public static PackCardHandler? InstantiatePackCard(ePackCardID pack, Node? parent, eCardType cardType, bool isPromotional = false) => CardMaker.PackCard(pack, parent, cardType, isPromotional);
        public static BigRobotCardHandler? InstantiateBigRobotCard(eRobotCardName robot, Node? parent, eCardType cardType) => CardMaker.BigRobotCard(robot, parent, cardType);
        public static BigRobotCardHandler? InstantiateBasicBigRobotCard(eRobotCardName robot, Node? parent) => CardMaker.BasicBigRobotCard(robot, parent);
        public static PrefightSupportCardHandler? InstantiatePrefightSupportCard(StructPrefightSupportCard info, Node? parent, eCardType cardType) => CardMaker.PrefightSupportCard(info, parent, cardType);
        public static Node? InstantiateEmptyCard(Node? parent) => CardMaker.EmptyCard(parent);
        public static Node? InstantiateGetMoreCard(string title, Node? parent) => CardMaker.GetMoreCard(title, parent);
        public static void SetCardPriceVisable(Node? card, bool isVisible) => CardMaker.ShowPrice(card, isVisible);

        public static int m_iQualityLevel { get => (int)QualityLevel.Now; set => QualityLevel.Now = (EQualityLevel)value; }
        public static float m_fSceneSaturation => Material.Global.Values.GetValueOrDefault("_SceneSaturation").X;
        public static float m_fSceneGamma => Material.Global.Values.GetValueOrDefault("_Gamma").X;
        public static Vector4 m_cSceneColor => Material.Global.Values.GetValueOrDefault("_SceneColor");

        public static RobotCardInfo? playerRobot => TagTeamController.Instance_TagteamController?.GetCurrentPlayer().m_objRobotInfo;
        public static RobotCardInfo? opponentRobot => TagTeamController.Instance_TagteamController?.GetCurrentOpponent().m_objRobotInfo;
        public static float MaxAngleAllowed => BlowGiven.HitAngle;
        public static float arenaGroundY => 0;
        public static float m_fWinLooseThreshold => InGameController.LittleHealth;
    }
}
