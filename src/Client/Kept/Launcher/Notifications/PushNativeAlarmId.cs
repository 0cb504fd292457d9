/// <summary>The names of the device's alarms, for scripts.</summary>
public static class PushNativeAlarmId
{
    public const string alarm_activity_everyDay_1 = nameof(alarm_activity_everyDay_1);
    public const string alarm_activity_everyDay_2 = nameof(alarm_activity_everyDay_2);
    public const string alarm_activity = nameof(alarm_activity);
}
