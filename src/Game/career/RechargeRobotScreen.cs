/*
 * Shows one charger per team slot and lets the player fill a battery with an energy unit.
 * ShowScreen builds the robot cards anew on each visit, while UpdateScreen only refreshes levels,
 * waiting times and buttons, on each step and after a recharge. Chargers, cards and team share one
 * index, the slot, so they must stay in the same order.
 */
namespace Clankdown.Game;

/// <summary>The team's batteries. Time recharges them, an energy unit fills one at once.</summary>
public sealed class RechargeRobotScreen : BaseScreen
{
    Node[] _slots = [];
    /// <summary>
    /// Null where the team has no robot for the slot.
    /// </summary>
    RobotCardHandler?[] _cards = [];

    Label Advice => Node.Find<Label>("scr_description");

    static List<PlayerRobotCardInfo> Team => Saved.Game.Team;

    /// <summary>How long a battery needs for a level.</summary>
    static string Minutes => Texts.Number(Balance.BatteryLevel / 60);

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;

    protected override void OnCreate()
    {
        _slots = [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(slot => Node[$"Slot{slot}"])];
        _cards = new RobotCardHandler?[_slots.Length];
        foreach ((int slot, Node charger) in _slots.Index())
            charger.Find<Button>($"recharge_btn{slot}").Pressed = _ => RobotRechargeButton(slot);
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        // Also true for an empty team, which then gets the text for full batteries.
        bool areFull = Team.TrueForAll(robot => robot.Energy.Level >= RobotBattery.m_maxBatteryLevel);
        Advice.Term = areFull ? $"recharge_screen_text_full|{Minutes}" : "recharge_screen_text_on_recharge_press";
        foreach ((int slot, Node charger) in _slots.Index())
        {
            charger.On = slot < Team.Count;
            // Without this, cards of an earlier visit would stay under the new ones.
            charger["cardholder"].Clear();
            _cards[slot] = charger.On ? CardMaker.RobotCard(RobotFace.Own(Team[slot]), charger.Search("cardholder")) : null;
        }
        UpdateScreen();
    }

    public void UpdateScreen()
    {
        // Stops at the shorter of team and chargers, so neither index runs out of range.
        foreach ((int slot, PlayerRobotCardInfo robot) in Team.Take(_slots.Length).Index())
        {
            Label wait = _slots[slot].Find<Label>("recharge_time");
            wait.Text = robot.Energy.WaitTime;
            wait.Node.On = wait.Text != "";
            _slots[slot].Find<Label>("battery_units").Text = $"{robot.Energy.Level}";
            ShowUse(_slots[slot][$"recharge_btn{slot}"], robot.Energy.Level < RobotBattery.m_maxBatteryLevel);
            // Exactly one of these two nodes is on: this one at level 0, SlotBg from level 1.
            _slots[slot]["battery_empty"].On = robot.Energy.Level < 1;
            _slots[slot]["SlotBg"].On = robot.Energy.Level > 0;
        }
    }

    /// <summary>The button of a full battery looks disabled and only says that it is full.</summary>
    static void ShowUse(Node button, bool isOfUse)
    {
        button.Own<Sprite>().Name = isOfUse ? "green" : "steel";
        button.Find<Label>("Label").Color = Theme.Current.Color(isOfUse ? "ink" : "dim");
    }

    protected override void OnStep() => UpdateScreen();

    void RobotRechargeButton(int slot)
    {
        PlayerRobotCardInfo robot = Team[slot];
        // Comes before the check of the wallet, so that a full battery never leads to the offer to
        // add energy.
        if (robot.Energy.Level >= RobotBattery.m_maxBatteryLevel)
        {
            MenuSounds.Play(eSoundName.X5_sfx_tap_negative);
            PopUpController.Tell("batteries_full_title", Texts.Of("batteries_full"), canClose: true);
        }
        else if (Saved.Wallet.EnergyUnits < 1)
        {
            PopUpController.Show(new(Texts.Of("insufficient_charge_title"), Texts.Say($"insufficient_charge_text|{Minutes}"))
            {
                Buttons = [new(Texts.Capitals("add_text"), Press: OpenEnergyStore)],
                CanClose = true,
            });
        }
        else
        {
            MenuSounds.Play(eSoundName.X5_sfx_energy_recharge);
            // Taken before Recharge changes the level: a battery two levels short is noted as 2.
            int missing = RobotBattery.m_maxBatteryLevel - robot.Energy.Level;
            robot.Energy.Recharge();
            Statistics.Note("Recharge_Robot", robot.m_eRobotName, Saved.Wallet.EnergyUnits, missing);
            // UpdateScreen leaves the cards alone, so this one has to be told of its new level.
            _cards[slot]?.SetEnergyLevel();
            UpdateScreen();
        }
    }

    [Press("button_plus")] void OpenEnergyStore() => MainMenuContoller.Open<EnergyBuyScreen>();
}
