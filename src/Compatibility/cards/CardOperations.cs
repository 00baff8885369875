/*
 * Adds debug printing, switches for the parts of a card, and a reset for buffs to types declared
 * elsewhere. The switches form a chain: promotion star, battery, price, where each sets its own
 * part and passes the opposite value to the next. The order of calls matters, because a later call
 * to one of them overrules what an earlier one set further down the chain.
 */
namespace Clankdown.Compatibility;

/// <summary>Older operations on cards and robots.</summary>
public static class CardOperations
{
    extension(RobotCardInfo card)
    {
        public void Print()
        {
            Log.Debug("==================================Start==========================");
            Log.Debug($"RobotName : {card.m_strRobotName}");
            Log.Debug($"Rank : {card.m_eRobotRank}");
            Log.Debug($"Level : {card.CurrentLevel}");
            Log.Debug($"Hit-Reach : {card.HitReach}");
            Log.Debug($"Behavior : {card.RobotBehavior}");
            Log.Debug($"CardType  : {card.RobotCardType}");
            // Invariant, so that decimals are written with a point whatever the computer's
            // language.
            Log.Debug(FormattableString.Invariant($"Base : {card.BaseAPS.Armor} {card.BaseAPS.Power}"));
            Log.Debug(FormattableString.Invariant($"Current : {card.m_objAPS.Armor} {card.m_objAPS.Power}"));
            card.m_objSpecialPower.PrintData();
            Log.Debug("==================================End==========================");
        }
    }

    extension(SpecialPower it)
    {
        public void PrintData()
        {
            Log.Debug($"MaxSPUnlockLevel : {it.MaxSPUnlockLevel}");
            it.SpecialPowerInfoList.ForEach(special => special.Print());
        }
    }

    extension(Globals)
    {
        public static void SetCardLevelVisable(Node? card, bool isVisible) => Show(card, "level", isVisible);

        /// <summary>Shows or hides the battery, which shares its place with the price.</summary>
        public static void SetCardEnergyBarVisable(Node? card, bool isVisible)
        {
            Show(card, "energy", isVisible);
            Globals.SetCardPriceVisable(card, !isVisible);
        }

        /// <summary>Shows or hides the promotion star, which shares its place with the battery.</summary>
        public static void SetCardPromotionVisable(Node? card, bool isVisible)
        {
            Show(card, "star", isVisible);
            // Example: showing the star hides the battery, which shows the price. Hiding the star
            // shows the battery and hides the price.
            Globals.SetCardEnergyBarVisable(card, !isVisible);
        }
    }

    static void Show(Node? card, string part, bool isVisible)
    {
        // A null card, or one without this part, is passed over silently.
        if (card?.Search(part) is { } found)
            found.On = isVisible;
    }

    extension(Buff it)
    {
        // Both states go back to None and the index to -1, not 0, so a test for a cleared buff
        // must look for these values.
        public void Clear()
        {
            (it.m_eBuffType, it.m_iIndex, it.state, it.previousState) = (eBuffs.NONE, -1, Buff.BuffState.None, Buff.BuffState.None);
            it.m_fAffectpercentage = it.m_fActiveTime = it.m_fCurrentTime = 0;
            it.buffColor = Buff.UsualColor;
        }
    }
}
