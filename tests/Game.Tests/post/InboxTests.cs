/*
 * Sends the welcome parcel, collects it by its own button or by the one for all, and checks that
 * it pays 100 points and is not sent again.
 */
namespace Clankdown.Tests;

public sealed class InboxTests : MenuTest
{
    [Theory]
    [InlineData("inbox_0")]
    [InlineData("TopRight")]        // collects all
    public void The_welcome_parcel_pays_once(string place)
    {
        // Empties the inbox first, or the button for all would pay for other parcels too.
        Parcels.Waiting.ForEach(parcel => parcel.Open());
        int before = Saved.Wallet.DigiPoint;
        Parcels.SendWelcome();
        MainMenuContoller.Open<InboxRewardScreen>();
        Run(60);
        Press(Menu.Screen<InboxRewardScreen>().Node[place]["collect_button"]);
        Assert.Equal(before + 100, Saved.Wallet.DigiPoint);

        Parcels.SendWelcome();
        Assert.Empty(Parcels.Waiting);
    }
}
