using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>Screens full of cards, worked by finger and keys as a player does.</summary>
public abstract class CardTest : MenuTest
{
    const int StepsOfDrag = 10, StepsToRest = 40;

    /// <summary>The synergy that these tests know, whatever the table says: of bubbles, hazmat and razor.</summary>
    protected const ePassiveSkills Synergy = ePassiveSkills.PassiveSkill_1;

    protected const float PowerOfSynergy = 0.13f;

    protected CardTest()
    {
        ArtContent.Register();         // some pages show robots as they are
        PassiveSkills.Instance.skills[(int)Synergy] = new()
        {
            skill = Synergy,
            robotList = [eRobotCardName.bubbles, eRobotCardName.hazmat, eRobotCardName.razor],
            appliedOn = PassiveSkills.AppliedOn.Player_Team,
            trigger = PassiveSkills.AttributeTrigger.Always,
            period = PassiveSkills.Period.Permanent,
            Target = PassiveSkills.SkillTarget.Player_Team,
            attribute = PassiveSkills.Attribute.Damage,
            percentage = PowerOfSynergy,
        };
    }

    /// <summary>What was counted so far.</summary>
    protected static string Events => File.Exists(Analytics.File) ? File.ReadAllText(Analytics.File) : "";

    protected static void Own(params ReadOnlySpan<eRobotCardName> robots)
    {
        foreach (eRobotCardName robot in robots)
            Saved.Game.IncreaseRobotCardByValue(robot, 1);
    }

    /// <summary>These three are the team, and the only robots besides those that every player begins with.</summary>
    protected static void Team(params eRobotCardName[] robots)
    {
        Own(robots);
        robots.CopyTo(Saved.Game.m_PlayerRobotTeam, 0);
    }

    protected void Open(Type screen, object? obj = null)
    {
        Menu.Open(screen, obj);
        Run(StepsToRest);
    }

    /// <summary>Drags what has this name below the current screen onto something else there.</summary>
    protected void Drag(string name, string target) => Drag(Shown(name), Middle(Shown(target)));

    protected void Drag(Node what, Vector2 to)
    {
        Vector2 from = Middle(what);
        for (int i = 0; i <= StepsOfDrag; i++)
        {
            Vector2 at = Vector2.Lerp(from, to, i / (float)StepsOfDrag);
            Touch(at.X, at.Y);
        }
        Lift(to.X, to.Y);
        Run(StepsToRest);
    }

    /// <summary>"Down Enter": one after the other.</summary>
    protected void Keys(string names)
    {
        foreach (string name in names.Split(' '))
            Key(Enum.Parse<Key>(name));
        Run(StepsToRest);
    }

    protected static Vector2 Middle(Node node) => node.All<HitBox>().First().Middle;
}
