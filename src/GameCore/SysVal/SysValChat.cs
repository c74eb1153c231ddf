/*
 * Reads the chat limits from system values 1001 to 1007 once, at construction. A missing or
 * unreadable row makes SysValTransFunc throw, and building SysVal fails with it.
 */
using Norv.Settings;

namespace GameCore;

public class SysValChat(SettingDictionary<uint, SysValSetting> values)
{
    public uint TextMaxLength { get; } = SysValTransFunc.GetUIntPar(values.RowOf(1001), "聊天室訊息文字長度");
    public uint ChatMsgMaxCount { get; } = SysValTransFunc.GetUIntPar(values.RowOf(1002), "服務器聊天室訊息保留數量");
    public uint ChatChannelMaxCount { get; } = SysValTransFunc.GetUIntPar(values.RowOf(1003), "世界聊天室頻道數量");
    /// <summary>
    /// In whole seconds: the text 3 gives three seconds.
    /// </summary>
    public TimeSpan SendChatInterval { get; } = TimeSpan.FromSeconds(SysValTransFunc.GetIntPar(values.RowOf(1004), "聊天室發送訊息間隔"));
    /// <summary>
    /// Parsing as uint refuses a negative text before the cast to int.
    /// </summary>
    public int ChatMaxUpdateCount { get; } = (int)SysValTransFunc.GetUIntPar(values.RowOf(1005), "聊天室最大更新數量");
    public int SecretChatMaxCount { get; } = (int)SysValTransFunc.GetUIntPar(values.RowOf(1006), "私聊最大數量");
    public int BlackMaxCount { get; } = (int)SysValTransFunc.GetUIntPar(values.RowOf(1007), "黑名單最大數量");
}
