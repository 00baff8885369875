
/*
 * Fills the three buff slots of EditBuffScreen by drag, press and keys, and checks the choice, the
 * counts of free copies and what is paid. A buff in a slot is set aside and not used up: Left
 * falls while Copies stays. The constructor hands out one SP_OVERKILL and two DOUBLE_THREAT,
 * listens for changed counts and opens the page, so each test starts from empty slots. The last
 * two tests build single steps by hand, because they need mouse and keys in the same step.
 */
namespace Clankdown.Tests;

public sealed class BuffLoadoutTests : CardTest
{
    const string List = "ScrollView";

    readonly List<string> _counts = [];

    public BuffLoadoutTests()
    {
        Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);
        Saved.Game.IncreaseBuffCardByValue(eBuffs.SP_OVERKILL, 1);
        Saved.Game.IncreaseBuffCardByValue(eBuffs.DOUBLE_THREAT, 2);
        Prefs.Set("ShowBuffInfo", 0);
        // Added before the page opens. That works because Choice is looked up when a count changes
        // and not here.
        BuffChoice.CountChanged.Listeners += buff => _counts.Add($"{buff} {Choice.Left(buff)}");
        Open(typeof(EditBuffScreen));
    }

    /// <summary>"What>where", or what is only pressed, and what the slots hold then.</summary>
    [Theory]
    [InlineData("SP_OVERKILL>1", "SP_OVERKILL - -", "SP_OVERKILL 0")]
    [InlineData("SP_OVERKILL>1 SP_OVERKILL>2", "SP_OVERKILL - -", "SP_OVERKILL 0")]
    [InlineData("DOUBLE_THREAT>1 DOUBLE_THREAT>1", "DOUBLE_THREAT - -", "DOUBLE_THREAT 1")]                                      // the same buff again changes nothing
    [InlineData("DOUBLE_THREAT>1 SP_OVERKILL>1", "SP_OVERKILL - -", "DOUBLE_THREAT 1, DOUBLE_THREAT 2, SP_OVERKILL 0")]
    [InlineData("DOUBLE_THREAT>1 SP_OVERKILL>2 1>2", "SP_OVERKILL DOUBLE_THREAT -", "DOUBLE_THREAT 1, SP_OVERKILL 0")]           // they change places
    [InlineData("DOUBLE_THREAT>1 1>3", "- - DOUBLE_THREAT", "DOUBLE_THREAT 1")]
    [InlineData("DOUBLE_THREAT>1 1>1", "DOUBLE_THREAT - -", "DOUBLE_THREAT 1")]
    [InlineData("DOUBLE_THREAT>1 1>list", "- - -", "DOUBLE_THREAT 1, DOUBLE_THREAT 2")]
    [InlineData("DOUBLE_THREAT>1 1>nowhere", "- - -", "DOUBLE_THREAT 1, DOUBLE_THREAT 2")]
    [InlineData("DOUBLE_THREAT>list", "- - -", "")]
    [InlineData("DOUBLE_THREAT>1 THUG_WAYS>1", "- - -", "DOUBLE_THREAT 1, DOUBLE_THREAT 2")]                                     // nobody sells it
    [InlineData("SP_OVERKILL DOUBLE_THREAT 1", "- DOUBLE_THREAT -", "SP_OVERKILL 0, DOUBLE_THREAT 1, SP_OVERKILL 1")]            // a press goes to the first free slot, and back
    [InlineData("DOUBLE_THREAT>1 1>2 SP_OVERKILL 2", "SP_OVERKILL - -", "DOUBLE_THREAT 1, SP_OVERKILL 0, DOUBLE_THREAT 2")]
    public void A_slot_holds_one_buff_and_the_counts_follow(string drags, string slots, string counts)
    {
        foreach (string[] drag in drags.Split(' ').Select(drag => drag.Split('>')))
        {
            // A name of one character is a slot, whose buff is taken up; Single fails if the slot
            // is empty. Longer names are buffs in the list.
            Node what = drag[0].Length == 1 ? Shown("slotBg_" + drag[0])["SlotGrid"].Children.Single() : Shown("ScrollGrid")[drag[0]];
            if (drag.Length == 1)
                Press(what);
            else
                Drag(what, drag[1] == "nowhere" ? new(0, 240) : Middle(Shown(drag[1] == "list" ? List : "slotBg_" + drag[1])));
        }

        Assert.Equal(slots, string.Join(' ', Choice.Chosen.Select(buff => buff == eBuffs.NONE ? "-" : $"{buff}")));
        // The order of the changes is part of the rule. If SP_OVERKILL is dropped on a slot with
        // DOUBLE_THREAT, the old buff goes back first, 1 then 2, and then the new one falls to 0.
        Assert.Equal(counts, string.Join(", ", _counts));
        Assert.Equal((1, 2), (eBuffs.SP_OVERKILL.Copies, eBuffs.DOUBLE_THREAT.Copies));
        // A popup is open in just the two cases where no free copy was left to drop: THUG_WAYS,
        // which the player does not own, and the second use of the single SP_OVERKILL.
        Assert.Equal(drags is "DOUBLE_THREAT>1 THUG_WAYS>1" or "SP_OVERKILL>1 SP_OVERKILL>2", PopUpController.IsOpen);
    }

    [Fact]
    public void Keys_bring_a_buff_to_a_robot()
    {
        Keys("Left");
        // The limit ends the search if the buff cannot be reached by keys; the test then fails at
        // its assertion instead of running on.
        for (int keys = 0; keys < 12 && App.Input.Chosen!.Name != "DOUBLE_THREAT"; keys++)
            Keys("Left");
        // The first Enter takes the buff up, and the second puts it down. Right in between leads
        // from the first slot to the second, index 1.
        Keys("Enter Right Enter");
        Assert.Equal(eBuffs.DOUBLE_THREAT, Choice.Chosen[1]);
    }

    /// <summary>One hand holds a buff that the player has not, the other chooses a second one: whoever pays for one of them must not get both.</summary>
    [Fact]
    public void Both_hands_together_buy_one_buff()
    {
        Saved.Wallet.IncreaseCoinsByValue(1000, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        // The button stays down in this state, and it is passed to each step that follows, since a
        // step without it would let go of the buff.
        Hands finger = new(Middle(Shown("LETHAL_STRIKE")), Left: true);
        App.Step(finger);
        Hit(Engine.Key.Left);
        for (int keys = 0; keys < 12 && App.Input.Chosen?.Name != "DIMINISHER"; keys++)
            Hit(Engine.Key.Left);
        Hit(Engine.Key.Space);
        App.Step(finger with { Left = false });
        Run(1);
        Press(Shown("Left_Btn"));
        // Which of the two buffs wins is left open; one slot filled and one copy bought is what
        // counts.
        Assert.Single(Choice.Chosen, buff => buff != eBuffs.NONE);
        Assert.Equal(1, eBuffs.LETHAL_STRIKE.Copies + eBuffs.DIMINISHER.Copies);

        void Hit(Key key)
        {
            // The key is down for one step and up in the next, so that repeated hits count as
            // separate presses. The finger holds on in both.
            App.Step(finger with { Keys = [key] });
            App.Step(finger);
        }
    }

    [Fact]
    public void A_click_and_a_key_in_the_same_step_pay_for_one_fight()
    {
        Open(typeof(PreFightScreen));
        Open(typeof(EditBuffScreen));
        RobotBattery battery = Saved.Game.Team[0].Energy;
        (int before, int cost) = (battery.Level, Career.Playing.LadderInfo.m_iEnergyCost);
        // Enter goes down together with the mouse button, and the next step releases both, which
        // completes the click. Two starts would take the energy twice.
        App.Step(new(Middle(Shown("next_button")), Left: true, Keys: [Engine.Key.Enter]));
        App.Step(new(Middle(Shown("next_button"))));
        // The cost must be above zero, or a fight charged twice would look the same as one charged
        // once.
        Assert.Equal((before - cost, true), (battery.Level, cost > 0));
    }

    /// <summary>
    /// Asks the menu each time, so it gives the choice of the page as it is now, also after a test
    /// has opened the page again.
    /// </summary>
    static BuffChoice Choice => MainMenuContoller.Instance!.Screen<EditBuffScreen>().Choice;
}
