/*
 * Fills one pop-up layout in three variants. Each Show method goes through Open, which writes the
 * texts and hides the optional sections, and then switches on the section it needs. AddPromotion
 * also works on a body that another caller has opened, if it has the same nodes.
 */
namespace Clankdown.Game;

/// <summary>The usual pop-up of an offer. For a robot, it also shows its skills, or what a promotion changes.</summary>
public static class PurchasePopUp
{
    public static void Show(PopUpMessage offer) => Open(offer);

    public static void ShowWithSkills(PopUpMessage offer, eRobotCardName robot)
    {
        // The text moves down to the note's place, unless there is a note: then the note stays and
        // the text is not shown.
        Node skills = Open(offer with { Text = null, Note = offer.Note ?? offer.Text })["skills"];
        skills.On = true;
        for (int i = 1; i <= 3; i++)
            skills.Write($"sp{i}", Texts.Of($"{robot}_sp{i}_title"));
        skills.Write("msg", Texts.Say(robot.SkillsTerm));
    }

    public static void ShowWithPromotion(PopUpMessage offer, PlayerRobotCardInfo robot) => AddPromotion(Open(offer), robot);

    public static void AddPromotion(Node body, PlayerRobotCardInfo robot)
    {
        Node promotion = body["rankup"];
        promotion.On = true;
        // The message must be copied before the next line clears its label.
        promotion.Write("msg", body.Find<Label>("popMsg1").Text);
        body.Write("popMsg1", null);
        eRobotRanks next = robot.RobotRank + 1;
        new RankColumn(promotion["grid_param_value"]).Write(robot.RobotRank, robot.CurrentAPS);
        new RankColumn(promotion["grid_upgrade_value"]).Write(next, robot.StrengthAt(robot.CurrentLevel, next));
    }

    static Node Open(PopUpMessage offer)
    {
        Node body = PopUpController.Show("PurchasePopUp", offer);
        body.Write("popMsg1", offer.Text);
        body.Write("popMsg2", offer.Note);
        body["rankup"].On = body["skills"].On = false;
        body["one_time_tag"].On = offer.IsUnasked;
        return body;
    }
}
