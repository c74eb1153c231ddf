using System.Text.Json;

namespace Vyr.Runtime;

public partial class ServerOption
{
    /// <summary>The document that the server side changes without a new version of the program.</summary>
    public class PathSetting
    {
        private static readonly JsonSerializerOptions JsonOptions = new() { IncludeFields = true };

        public ServerLink[] ServerLinks = [];

        /// <summary>Position in the list, used where the chosen one is outside it.</summary>
        public int DefaultServerLink;
        public string RequireAppVerName = "";

        /// <summary>Shown instead of starting, unless it is empty.</summary>
        public string MaintainMessage = "";
        public string SettingUrl = "";
        public string AssetBundleUrl = "";
        public string AppUpdateUrl = "";

        public static PathSetting? FromJson(string json) => JsonSerializer.Deserialize<PathSetting>(json, JsonOptions);

        public string ToJson() => JsonSerializer.Serialize(this, JsonOptions);

        public class ServerLink
        {
            /// <summary>Shown in the choice of servers.</summary>
            public string HostName = "";
            public string Host = "";
            public ushort Port;

            /// <summary>Connect with "wss"; a server on another machine should ask for it, since the login carries a key.</summary>
            public bool UseWss;
        }
    }
}
