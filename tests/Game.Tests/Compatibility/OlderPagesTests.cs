/*
 * Drives the menu through its older names and checks what the pages show: the fight button on the
 * battery page, the trail of opened pages, and synergies on the cards of a team. The page tests go
 * through Menu, which keeps the current page and the way back, while the card test builds its
 * cards directly with CardMaker.
 */
using Clankdown.Compatibility;
using static Clankdown.Compatibility.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class OlderPagesTests : CardTest
{
    [Fact]
    public void The_page_of_the_batteries_can_lead_to_the_fight_until_another_page_does()
    {
        Menu.bShowFightBtnOnRechargeScreen = true;
        Open(typeof(PreFightScreen));
        // Opening pages has cleared the flag set above, so the button is missing even though this
        // is the page it was meant for. A script has to set the flag once the page is open, as
        // happens next.
        Open(typeof(RechargeRobotScreen));
        Assert.False(Menu.bShowFightBtnOnRechargeScreen);
        Assert.Null(Menu.Page!.Node.Search("Fightbutton"));

        Menu.bShowFightBtnOnRechargeScreen = true;
        // An empty battery leaves the button visible but disabled; recharging makes it usable
        // again after the next run.
        Saved.Game.Team[0].Energy.ConsumeBatteryLevelByValue(RobotBattery.m_maxBatteryLevel);
        Run(1);
        Assert.False(Shown("Fightbutton").Own<Button>().Enabled);

        Saved.Game.Team[0].Energy.Recharge();
        Run(1);
        Press("Fightbutton");
        Run(60);
        Assert.Null(MainMenuContoller.Instance);        // in the fight, as nobody has a buff yet
    }

    [Fact]
    public void Pages_open_by_name_and_with_what_they_are_to_show()
    {
        MainMenuContoller.Open<DeckScreen>();
        Menu.PushScreen(SHOWCASE_SCREEN, new ShowCaseRobotStruct { robotName = eRobotCardName.zerog });
        Assert.Equal((SHOWCASE_SCREEN, DECK_SCREEN, ScreenAppear.THROUGH_PUSH), (Menu.CurrentScreenName, Menu.GetPreviousScreen, Menu.ScreenAppearedThrough));
        // Each step holds the page that was left: nothing before the landing page, then the
        // landing page before the deck, then the deck before the showcase.
        Assert.Equal($"{NONE} {LANDING_SCREEN} {DECK_SCREEN}", string.Join(' ', Globals.m_ScreenBackInfo.Select(step => step.m_PreviousScreen)));
        // Unlike PushScreen, ShowScreen leaves no page to return to, so PopScreen has nothing to
        // do and returns false.
        Menu.ShowScreen(SHOP_SCREEN);
        Assert.False(Menu.PopScreen());
    }

    [Fact]
    public void The_synergy_of_the_edited_team_can_be_asked_for()
    {
        // The system exists once the page for editing a team is open; before that, scripts get
        // null.
        Assert.Null(SynergySystem.Instance);
        Open(typeof(EditTeamScreen));
        Assert.Equal(Saved.Game.Team.Synergy != ePassiveSkills.None, SynergySystem.Instance!.ValidateSynergy());
    }

    /// <summary>PassiveSkill_20 gives its own team power, PassiveSkill_16 takes some of the rivals' health.</summary>
    [Fact]
    public void A_synergy_shows_in_the_numbers_of_the_side_it_works_on()
    {
        Own(eRobotCardName.hazmat, eRobotCardName.bubbles);
        RobotCardHandler own = Card(eRobotCardName.hazmat), friend = Card(eRobotCardName.bubbles);
        int damage = own.m_DamageTxt;
        float power = eRobotCardName.hazmat.Card!.CurrentAPS.Power;
        own.ReflectAPS(null, ePassiveSkills.PassiveSkill_20);
        // The card shows whole numbers: the share is added to the unrounded power and the sum is
        // then cut to an int. The label wraps the raised number in colour tags.
        Assert.Equal(((int)(power + power * ShareOf(ePassiveSkills.PassiveSkill_20)), $"~[2EA6E4]{own.m_DamageTxt}[-]"),
            (own.m_DamageTxt, own.damage_value!.Text));
        own.ResetAPS();
        Assert.Equal(damage, own.m_DamageTxt);

        friend.type = eCardType.Opponent;                  // as if a rival had it
        int health = own.m_HealthTxt;
        // The skill sits on the friend's card, now marked as a rival's, and works on the cards
        // handed over in the list, so it is own that loses health.
        friend.ReflectAPS([own], ePassiveSkills.PassiveSkill_16);
        Assert.Equal((int)(health + health * ShareOf(ePassiveSkills.PassiveSkill_16)), own.m_HealthTxt);
        // Reflecting None takes the change back, as ResetAPS did for the damage above.
        own.ReflectAPS(null, ePassiveSkills.None);
        Assert.Equal(health, own.m_HealthTxt);

        static RobotCardHandler Card(eRobotCardName robot) => CardMaker.RobotCard(RobotFace.Own(robot), null)!;
        static float ShareOf(ePassiveSkills skill) => skill.Info!.percentage;
    }
}
