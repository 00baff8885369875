namespace Clankdown.Compatibility;

/// <summary>Live variables that come after the title.</summary>
public static class LateVariables
{
    extension(VideoPlayer title)
    {
        /// <summary>Goes on from where the player stands.</summary>
        public void CallBackGameVariableInitialise()
        {
            if (Globals.LegalInfoShown == 0)
                title.ShowLegalPopup();
            else
                title.CheckForUpdate();
        }
    }
}
