using Clankdown.Compatibility;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class OlderPagesTests : CardTest
{
    [Fact]
    public void The_page_of_the_batteries_can_lead_to_the_fight_until_another_page_does()
    {
        Menu.bShowFightBtnOnRechargeScreen = true;
        Open(PREFIGHT_SCREEN);
        Open(RECHARGE_ROBOT_SCREEN);
        Assert.False(Menu.bShowFightBtnOnRechargeScreen);
        Assert.Null(Menu.Page!.Node.Search("Fightbutton"));

        Menu.bShowFightBtnOnRechargeScreen = true;
        Garage.Instance.Team[0].Energy.ConsumeBatteryLevelByValue(RobotBattery.m_maxBatteryLevel, showAnimation: false);
        Run(1);
        Assert.False(Shown("Fightbutton").Own<Button>().Enabled);

        Garage.Instance.Team[0].Energy.Recharge();
        Run(1);
        Press("Fightbutton");
        Run(60);
        Assert.Null(MainMenuContoller.Instance);        // in the fight, as nobody has a buff yet
    }

    [Fact]
    public void The_synergy_of_the_edited_team_can_be_asked_for()
    {
        Assert.Null(SynergySystem.Instance);
        Open(EDIT_TEAM_SCREEN);
        Assert.Equal(PassiveSkills.Instance.SynergyOf(Garage.Instance.Team) != ePassiveSkills.None, SynergySystem.Instance!.ValidateSynergy());
    }
}
