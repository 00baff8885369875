/*
 * Passes skill events to the display of the side they belong to, and marks the buttons of the last
 * robots once they are beaten. SideOf gives null for any other side, and the event is then dropped
 * silently.
 */
namespace Clankdown.Game;

/// <content>Shows skills that have just worked, and the end of the fight.</content>
public sealed partial class HUDScreen
{
    const string SkillPictures = "hud_images/passive_skill_icons/";

    public void OnPassiveSkillTrigger(PassiveSkill skill, ePassiveSkills id)
    {
        if (skill.Player.m_objRobotInfo.bPassiveSkillIconVisible)
            SideOf(skill.Type)?.ShowSkill(SkillPictures + skill.PlayerRobotName, Texts.Of($"{id}_text"), Texts.Of($"{id}_disc_text"));
    }

    public void StopPassiveSkillAnim(RobotType side) => SideOf(side)?.HideSkill();

    public void ShowLastPlayerKO() => MarkLast(_playerButtons, currentPlayerIndex);

    public void ShowLastOppKO()
    {
        HideElectric_stringsEffect();
        MarkLast(_opponentButtons, currentOpponentIndex);
    }

    static void MarkLast(List<TagButton> team, int last)
    {
        // The list stays empty until InitRobotSwapBtns has run; without this check an early call
        // would throw.
        if (last < team.Count)
            team[last].MarkLast();
    }

    SideDisplay? SideOf(RobotType side) => side switch
    {
        RobotType.PLAYER => _left,
        RobotType.OPPONENT => _right,
        _ => null,
    };
}
