namespace Vyr.Net;

public partial class ServerOption
{
    /// <summary>The document that each start fetches first. Its keys are the fields' names.</summary>
    public class PathSetting
    {
        public ServerLink[] ServerLinks = [];

        /// <summary>The server that is taken when the chosen one is not in the list.</summary>
        public int DefaultServerLink;

        public string RequireAppVerName = "";

        /// <summary>Shown instead of the game while the servers are down; empty in normal times.</summary>
        public string MaintainMessage = "";

        public string SettingUrl = "";
        public string AssetBundleUrl = "";
        public string AppUpdateUrl = "";

        public class ServerLink
        {
            /// <summary>What the player reads.</summary>
            public string HostName = "";

            public string Host = "";
            public ushort Port;

            /// <summary>Whether the connection is enciphered.</summary>
            public bool UseWss;
        }
    }
}
