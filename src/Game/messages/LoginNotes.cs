namespace Clankdown.Game;

/// <summary>What the player reads when the visitors' book cannot be reached.</summary>
public static class LoginNotes
{
    extension(FacebookLogin)
    {
        public static void fbNetworkNotAvailable() => PopUpController.NoteNoNetwork();
    }
}
