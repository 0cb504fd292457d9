using System.Net.Sockets;

public static class NetUtil
{
    /// <summary>
    /// Has the system probe a silent connection; a time of 0 switches that off. Times are in milliseconds.
    /// </summary>
    public static void SetKeepAlive(Socket socket, uint keepalive_time, uint keepalive_interval)
    {
        bool isOn = keepalive_time != 0 && keepalive_interval != 0;
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, isOn);
        if (isOn)
        {
            socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, Seconds(keepalive_time));
            socket.SetSocketOption(
                SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, Seconds(keepalive_interval));
        }
    }

    private static int Seconds(uint milliseconds) => (int)Math.Max(1, milliseconds / 1000);
}
