namespace Clankdown.Compatibility;

/// <summary>Another explanation of synergies, which leads to the shop. The screen explains its own instead.</summary>
public static class SynergyOffer
{
    extension(PreFightScreen page)
    {
        public void ShowSynergyAlertMessage() => PreFightScreen.Say("SynergyAlert_heading", "SynergyAlert", Texts.Of("SynergyStore_button"), canClose: true, (pressed, _) =>
        {
            page.EndAlert();
            PreFightScreen.Tell(pressed == PopUpController.ButtonType.CENTER ? "Synergy_Alert;Synergy_Store" : "Synergy_Alert;Close");
            page.GoToSynergyStore(pressed);
        });
    }

    extension(BeforeFightScreen page)
    {
        public void GoToSynergyStore(PopUpController.ButtonType pressed)
        {
            if (pressed == PopUpController.ButtonType.CENTER)
                MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SHOP_SCREEN, ShopScreen.ShopType.synergyPacks);
        }
    }
}
