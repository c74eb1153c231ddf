namespace Norv.Settings;

public class SettingContextOptions
{
}
