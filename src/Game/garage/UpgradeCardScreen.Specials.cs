/*
 * Shows the specials of the robot as rows and sells their unlocks and upgrades. ShowSkills fills
 * the rows through SetSkill; a pressed row goes through SkillPressed, which either explains the
 * order or makes an offer by an item name built from the special and the Grade. When something is
 * bought, ShowBought refreshes what changed and often leads straight to the next offer. The rows
 * and offers depend on cardInfo, the robot being shown.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The three specials: unlocked by the robot's level or by a purchase, then upgraded step by step.</content>
public sealed partial class UpgradeCardScreen
{
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    static readonly Vector4 Grey = new(0.66f, 0.66f, 0.66f, 1);

    /// <summary>
    /// Part of the item names in the catalogue, so its upper case has to match them.
    /// </summary>
    string Grade => $"{cardInfo!.RobotCardType}".ToUpperInvariant();

    void ShowSkills(PlayerRobotCardInfo card)
    {
        // Specials open in order, so the highest open one decides for all rows: if its value is 1,
        // rows 0 and 1 are open and row 2 is locked.
        for (int i = 0; i < Specials; i++)
            SetSkill(i, card.m_objSpecialPower.MaxSPUnlockLevel >= (eSpecialPowerType)i);
    }

    void SetSkill(int special, bool isOpen)
    {
        Node row = Node[$"skill_{special + 1}"];
        int level = cardInfo!.m_objSpecialPower.GetDamageLevel(special);
        // The cast keeps the division from being done in whole numbers, which would leave the bar
        // empty until the last level.
        row.Find<Slider>("bar").Value = level / (float)SpecialPowerData.MaxDamageLevel;
        row.Find<Sprite>("skill_upgrade_tag").Name = level < SpecialPowerData.MaxDamageLevel ? "plus" : "check";
        int unlockedAt = GameCalculation.Instance.GetUnlockLevel((eSpecialPowerType)special, cardInfo.RobotCardType);
        row.Find<Label>("skill_unlock").Term = $"unlock_at_level_text|{unlockedAt}";
        row.Find<Label>("skill_name").Term = $"{robotCardName}_sp{special + 1}_title";
        row.Find<Label>("skill_name").Color = row.Find<Sprite>("line").Color = isOpen ? Vector4.One : Grey;
        // These parts and those of the next loop are opposites: a row shows one set or the other,
        // never both.
        foreach (string part in (string[])["bar", "skill_icon/skill_icon_enabled", "skill_upgrade_tag"])
            row.Find(part)?.On = isOpen;
        foreach (string part in (string[])["skill_unlock", "skill_icon/skill_icon_disabled", "skill_unlock_tag"])
            row.Find(part)?.On = !isOpen;
    }

    [Press("skill_1")] void Skill1Pressed() => SkillPressed(eSpecialPowerType.SP_1);
    [Press("skill_2")] void Skill2Pressed() => SkillPressed(eSpecialPowerType.SP_2);
    [Press("skill_3")] void Skill3Pressed() => SkillPressed(eSpecialPowerType.SP_3);

    void SkillPressed(eSpecialPowerType special)
    {
        if (cardInfo == null)
            return;

        eSpecialPowerType highest = cardInfo.m_objSpecialPower.MaxSPUnlockLevel;
        // Only the special right after the highest open one can be unlocked. If the highest has
        // the value 0, 1 gets an offer and 2 gets the explanation.
        if (special > highest + 1)
        {
            ExplainOrder();
            return;
        }

        StatsData.Instance.ExploredSpecials();
        if (special > highest)
            Offer($"{special}_{Grade}_UNLOCK");
        else
        {
            MenuSounds.Play(eSoundName.X5_sfx_upgrade_sp1);
            Offer($"{special}_{Grade}");
        }
    }

    /// <summary>
    /// An item name that is not in the catalogue is logged, and no popup opens.
    /// </summary>
    void Offer(string itemName, string? payload = null)
    {
        if (ShopData.Instance.GetItemDataFromItemName(itemName) is { } item)
            InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID, card: cardInfo, payload: payload);
        else
            Log.Error($"The catalogue has no {itemName}");
    }

    /// <summary>Explains that the second special has to be unlocked before the third.</summary>
    void ExplainOrder()
    {
        // The message has two placeholders: * becomes the number of the special and ~ its title.
        string message = Texts.Of("sp2_locked_msg").Replace("*", "2").Replace("~", Texts.Of($"{robotCardName}_sp2_title"));
        PopUpController.Instance.TellWithGuide("sp2_locked_title", message);
    }

    void ShowBought(ShopData.ShopItemData item, ePurchaseType way)
    {
        if (cardInfo == null)
            return;

        switch (item.m_ProductCategory)
        {
            case eProductCategory.SP_UPGRADE:
                const string ShowGain = "test";                    // any payload makes the offer show first what was just gained
                // The card is refreshed before the offer, so that the row behind the popup already
                // has the new level.
                ShowCard(isNew: false);
                Offer(item.m_ItemName, ShowGain);
                break;
            // An unlocked special leads on to its full upgrade; an unlock of SP_1 matches no case
            // and does nothing here.
            case eProductCategory.SP_UNLOCK when item.Special is { } special and not eSpecialPowerType.SP_1:
                SetSkill((int)special, isOpen: true);
                Offer($"{special}_{Grade}_FULL");
                break;
            // The card was bought in order to promote, so the promotion follows without another
            // press.
            case eProductCategory.ROBOT_CARD when item.m_ItemName == $"{robotCardName}":
                PromotePressed();
                break;
            case eProductCategory.SUPPORT_CARD:
                RefreshSupportCard(item.m_ItemName);
                break;
        }
    }
}
