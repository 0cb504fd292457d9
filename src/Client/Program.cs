Console.WriteLine("The court is not open yet.");
