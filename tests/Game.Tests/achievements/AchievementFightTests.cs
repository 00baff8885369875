/*
 * Plays one fight to its end by a third special and checks the level of two achievements and the
 * best time kept from it.
 */
namespace Clankdown.Tests;

public sealed class AchievementFightTests : ArenaTest
{
    [Fact]
    public void A_third_special_that_ends_the_fight_earns_the_ultimate_assault()
    {
        Fight(new TrialFight { Players = ["bubbles"], Opponents = ["kawaii"] });
        Rival.m_objHealthSystem.CurrentHealth = 1;
        Player.specialMeter.max_spp = 300;
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP3);
        Until(() => Rival.state.IsCorpse());
        // Levels count from 0, and -1 means none reached. Read while the rival is down, before the
        // wait for the win.
        Assert.Equal((0, -1), (Level(ACHIEVEMENTS.Ultimate_Assault), Level(ACHIEVEMENTS.Cutting_it_Close)));
        Until(() => Teams.Report.IsWon);
        Assert.Equal((long)Teams.Report.m_fFightTime, GameProfile.BestOf(GameProfile.FightTime));
    }

    static int Level(ACHIEVEMENTS achievement) => AchievementsController.achievements.First(known => known.Mission == achievement).curlevel;
}
